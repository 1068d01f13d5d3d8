import { Pressable, Text, type ImageSourcePropType } from 'react-native';

import { cn } from '@/components/ui/cn';
import { ThemeImage } from '@/components/widgets/ThemeImage';

interface IconButtonProps {
  label: string;
  /** The picture for light mode and the one for dark. */
  icon: readonly [light: ImageSourcePropType, dark: ImageSourcePropType];
  isBusy?: boolean;
  onPress: () => void;
  className?: string;
}

/** An icon over its label. */
export const IconButton = ({ label, icon, isBusy, onPress, className }: IconButtonProps) => (
  <Pressable
    role="button"
    aria-busy={isBusy}
    onPress={onPress}
    className={cn(
      'items-center gap-1 py-1',
      isBusy ? 'opacity-50' : 'active:opacity-60',
      className,
    )}
  >
    <ThemeImage lightImage={icon[0]} darkImage={icon[1]} />
    <Text numberOfLines={2} className="text-center text-[10px] leading-[13px] text-text-900">
      {label}
    </Text>
  </Pressable>
);
