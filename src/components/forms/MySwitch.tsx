import { Text } from 'react-native';
import Animated from 'react-native-reanimated';

import { useColors } from '@/components/theme/ColorMode';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

const SIZES = {
  sm: { width: 36, height: 20 },
  md: { width: 46, height: 26 },
  lg: { width: 56, height: 32 },
};
/** Between the thumb and the edge of its track. */
const INSET = 2;

interface MySwitchProps {
  value?: boolean;
  onValueChange?: (value: boolean) => void;
  disabled?: boolean;
  size?: keyof typeof SIZES;
  /** Stands after the switch. */
  label?: string;
  /** What screen readers call a switch without a label. */
  'aria-label'?: string;
}

/** Moves only when its owner passes the new value. */
export function MySwitch({
  value = false,
  onValueChange,
  disabled = false,
  size = 'sm',
  label = '',
  'aria-label': ariaLabel = label,
}: MySwitchProps) {
  const colors = useColors();
  const { width, height } = SIZES[size] ?? SIZES.md;
  const thumb = height - 2 * INSET;
  return (
    <ChoicePressable
      role="switch"
      aria-checked={value}
      aria-label={ariaLabel}
      disabled={disabled}
      hitSlop={12}
      onPress={() => onValueChange?.(!value)}
      className={cn('flex-row items-center gap-2', !disabled && 'active:opacity-80')}
    >
      <Animated.View
        className="rtl:-scale-x-100"
        style={{
          width,
          height,
          borderRadius: height / 2,
          opacity: disabled ? 0.4 : 1,
          backgroundColor: value ? colors.primary950 : colors.background100,
          transitionProperty: 'backgroundColor',
          transitionDuration: 200,
          // Mirrored as a whole where the text runs from right to left.
          direction: 'ltr',
        }}
      >
        <Animated.View
          style={{
            width: thumb,
            height: thumb,
            borderRadius: thumb / 2,
            marginTop: INSET,
            backgroundColor: '#ffffff',
            // The ring tells it from a track that is as light, in dark mode.
            boxShadow: `0 2px 3px rgba(0, 0, 0, 0.1), 0 0 0 1px ${colors.border300}`,
            transform: [{ translateX: value ? width - thumb - INSET : INSET }],
            transitionProperty: 'transform',
            transitionDuration: 200,
          }}
        />
      </Animated.View>
      {!!label && <Text className="text-xs text-text-900">{label}</Text>}
    </ChoicePressable>
  );
}
