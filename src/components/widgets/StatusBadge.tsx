import { Text, View } from 'react-native';

import { Icon, type IconName } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';

export type StatusTone = keyof typeof TONES;

// The families' dark backgrounds are as strong as the texts on them.
const TONES = {
  success: { box: 'bg-success-50 dark:bg-background-success', text: 'text-success-500' },
  error: {
    box: 'bg-error-50 dark:bg-background-error',
    text: 'text-error-500 dark:text-error-600',
  },
  warning: { box: 'bg-warning-50 dark:bg-background-warning', text: 'text-warning-500' },
  info: { box: 'bg-info-50 dark:bg-background-info', text: 'text-info-500' },
  primary: { box: 'bg-primary-50', text: 'text-primary-600' },
  neutral: { box: 'bg-background-100', text: 'text-text-900' },
  muted: { box: 'bg-background-100', text: 'text-text-500' },
};

interface StatusBadgeProps {
  text: string | null | undefined;
  tone: StatusTone;
  glyph?: IconName;
  /** A plain one is a line of text without a box. */
  look?: 'filled' | 'plain';
  className?: string;
}

/** How a payment, an export, an agreement or a check stands. */
export function StatusBadge({ text, tone, glyph, look = 'filled', className }: StatusBadgeProps) {
  const colors = TONES[tone];
  const isFilled = look === 'filled';
  if (!text) return null;
  return (
    <View
      className={cn(
        'shrink flex-row items-center gap-1 self-start',
        isFilled && ['rounded px-1.5 py-0.5', colors.box],
        className,
      )}
    >
      {glyph && <Icon name={glyph} size={isFilled ? 12 : 16} className={colors.text} />}
      <Text className={cn('shrink', isFilled ? 'text-xs' : 'text-sm', colors.text)}>{text}</Text>
    </View>
  );
}
