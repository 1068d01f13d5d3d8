import { use, type ReactNode, type Ref } from 'react';
import { Pressable, Text, View } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { Spinner } from '@/components/ui/Spinner';
import { WrongFieldContext } from '@/components/ui/wrongField';

interface PickerTriggerProps {
  ref?: Ref<View>;
  /** What the picker chooses; screen readers hear it before the choice. */
  label?: string;
  /** The choice, or the invitation to make one. */
  text: string;
  hasChoice: boolean;
  /** Drawn before the text. */
  left?: ReactNode;
  /** Drawn in place of the text. */
  children?: ReactNode;
  /** Drawn in place of the whole field. */
  custom?: ReactNode;
  disabled?: boolean;
  /** Shows a spinner in place of the arrow. */
  loading?: boolean;
  iconSize?: number;
  onPress: () => void;
  className?: string;
  textClassName?: string;
}

/** The field in a form or a filter bar that shows a choice and opens its picker. */
export function PickerTrigger({
  label,
  text,
  hasChoice,
  left,
  children,
  custom,
  loading = false,
  iconSize = 20,
  className,
  textClassName,
  ...press
}: PickerTriggerProps) {
  const colors = useColors();
  const isWrong = use(WrongFieldContext);
  const name = label && `${label}: ${text}`;
  if (custom) {
    return (
      <Pressable
        role="button"
        aria-label={name}
        className={cn('active:opacity-70', className)}
        {...press}
      >
        {custom}
      </Pressable>
    );
  }
  return (
    <Pressable
      role="button"
      aria-label={name || text}
      aria-busy={loading}
      className={cn(
        'min-h-12 flex-row items-center gap-2 rounded-lg border border-border-200 bg-background-0 px-3',
        press.disabled ? 'opacity-50' : 'active:opacity-80',
        isWrong && 'border-error-500',
        className,
      )}
      {...press}
    >
      {left}
      {children || (
        <View className="flex-1 flex-row">
          {/* As wide as its words, which keeps Arabic ones at the start of the field. */}
          <Text
            numberOfLines={2}
            className={cn(
              'shrink text-sm',
              hasChoice ? 'text-text-900' : 'text-text-500',
              textClassName,
            )}
          >
            {text}
          </Text>
        </View>
      )}
      {loading ? (
        <Spinner size={iconSize} color={colors.text500} />
      ) : (
        <Icon name="Arrow-down" size={iconSize} color={colors.text500} />
      )}
    </Pressable>
  );
}
