import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';

const TONES = {
  neutral: { glyph: 'kyc_tips', box: 'bg-background-0', icon: 'text-text-600' },
  warning: { glyph: 'kyc_tips', box: 'bg-background-warning', icon: 'text-warning-500' },
  error: { glyph: 'warning', box: 'bg-background-error', icon: 'text-error-500' },
} as const;

interface ReviewBandProps {
  tone: keyof typeof TONES;
  title?: string;
  className?: string;
  children: string;
}

/** Says how a review of what the member has written stands. */
export function ReviewBand({ tone, title, className, children }: ReviewBandProps) {
  const { glyph, box, icon } = TONES[tone];
  return (
    <View className={cn('flex-row items-start gap-2 px-3 py-2.5', box, className)}>
      <Icon name={glyph} size={16} height={18} className={icon} />
      <View className="flex-1 gap-0.5">
        {!!title && (
          <Text className="text-sm leading-[18px] font-medium text-text-900">{title}</Text>
        )}
        <Text className="text-xs leading-[18px] text-text-700">{children}</Text>
      </View>
    </View>
  );
}
