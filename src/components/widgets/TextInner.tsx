/*
 * Renders a text with the theme's colour and a scaled font size, which the caller's `style` can
 * override because it comes later in the style array.
 */
import type { ReactNode } from 'react';
import { Text, type TextProps } from 'react-native';
import Animated from 'react-native-reanimated';

import { useColors } from '@/components/theme/ColorMode';
import { scaleSize } from '@/components/theme/screenSize';

/**
 * Computed once when the module loads, so a later change of the screen's size does not alter it.
 */
const FONT_SIZE = scaleSize(14);

interface TextInnerProps extends TextProps {
  /** Shown in place of the children. */
  dynamicContent?: ReactNode;
  isVisible?: boolean;
  /** Lets `style` hold animated values. */
  useAnimated?: boolean;
  showfontWeight?: boolean;
}

/** A text in the app's default size. */
export function TextInner({
  children,
  dynamicContent,
  style,
  isVisible = true,
  useAnimated = false,
  showfontWeight = false,
  ...rest
}: TextInnerProps) {
  const colors = useColors();
  if (!isVisible) return null;

  // Switching `useAnimated` on a mounted text changes the element type, so React mounts it anew.
  const Element = useAnimated ? Animated.Text : Text;
  return (
    <Element
      style={[
        {
          fontFamily: 'Arial',
          fontSize: FONT_SIZE,
          color: colors.text950,
          fontWeight: showfontWeight ? '700' : 'normal',
        },
        style,
      ]}
      {...rest}
    >
      {dynamicContent ?? children}
    </Element>
  );
}
