import type { Ref } from 'react';
import {
  Pressable,
  Text,
  useWindowDimensions,
  type ImageSourcePropType,
  type View,
} from 'react-native';

import { cn } from '@/components/ui/cn';
import { ThemeImage } from '@/components/widgets/ThemeImage';

interface IconButtonProps {
  label: string;
  /** The picture for light mode and the one for dark. */
  icon: readonly [light: ImageSourcePropType, dark: ImageSourcePropType];
  isBusy?: boolean;
  onPress: () => void;
  /** On narrow phones the label stands beside the icon. */
  savesHeight?: boolean;
  className?: string;
  ref?: Ref<View>;
}

/** Windows below this width have little height too. */
const NARROW = 360;

/** An icon over its label. */
export function IconButton(props: IconButtonProps) {
  const { label, icon, isBusy, onPress, savesHeight, className, ref } = props;
  const isFlat = useWindowDimensions().width < NARROW && savesHeight;
  return (
    <Pressable
      ref={ref}
      role="button"
      aria-busy={isBusy}
      onPress={onPress}
      className={cn(
        'items-center gap-1 py-1',
        isFlat && 'flex-row justify-center',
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
}
