import { Pressable } from 'react-native';

import { Icon, type IconName } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';

interface GlyphButtonProps {
  glyph: IconName;
  /** What screen readers call it. */
  label: string;
  onPress: () => void;
  size?: number;
  isDisabled?: boolean;
  /** What it leads to has an effect now. */
  isActive?: boolean;
  className?: string;
}

/** A button that is a glyph alone. */
export const GlyphButton = ({
  glyph,
  label,
  onPress,
  size = 20,
  isDisabled = false,
  isActive = false,
  className,
}: GlyphButtonProps) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={isDisabled}
    onPress={onPress}
    hitSlop={8}
    className={cn(
      'size-9 items-center justify-center active:opacity-60',
      isDisabled && 'opacity-35',
      className,
    )}
  >
    <Icon name={glyph} size={size} className={isActive ? 'text-primary-500' : 'text-text-900'} />
  </Pressable>
);
