import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { cn } from '@/components/ui/cn';

interface TagProps {
  label: string;
  /** Adds a button that takes the tag away. */
  onRemove?: () => void;
  className?: string;
  textClassName?: string;
}

/** A chosen option as a small chip. */
export function Tag({ label, onRemove, className, textClassName }: TagProps) {
  const { t } = useTranslation();
  return (
    <View
      className={cn(
        'h-[26px] max-w-[100px] min-w-[30px] flex-row items-center justify-center gap-1 rounded bg-background-50 px-1.5',
        className,
      )}
    >
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
        className={cn('shrink text-xs text-text-900', textClassName)}
      >
        {label}
      </Text>
      {onRemove && (
        <Pressable
          role="button"
          aria-label={t('removeItem', { name: label })}
          hitSlop={{ top: 9, bottom: 9, left: 5, right: 5 }}
          onPress={onRemove}
        >
          <Icon name="xmark" size={12} className="text-text-400" />
        </Pressable>
      )}
    </View>
  );
}
