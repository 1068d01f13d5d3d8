import { useState, type ReactNode } from 'react';
import { Text, View, type LayoutChangeEvent, type TextStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useColors } from '@/components/theme/ColorMode';
import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { cn } from '@/components/ui/cn';
import { hexToRgba } from '@/core/colorText';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { BackButton } from './BackButton';

const HEIGHT = 44;

/** A title in the middle of the bar needs at least this much room. */
const LEAST_ROOM = 100;

export interface NavHeaderProps {
  title?: string;
  /** Stands in place of the title. */
  titleSlot?: ReactNode;
  showBack?: boolean;
  /** Goes back one screen without it. */
  onBackPress?: () => void;
  /** Stands in place of the back button. */
  leftSlot?: ReactNode;
  showRight?: boolean;
  rightSlot?: ReactNode;
  className?: string;
  showBorder?: boolean;
  /** "transparent" lies over a picture, with white text; any other colour is the page's own. */
  backgroundColor?: 'transparent' | 'black' | 'white' | (string & {});
  /** Below 1 while the bar fades in over the content. */
  backgroundOpacity?: number;
  /** Floats over the content. */
  isFixed?: boolean;
  /** Keeps room for a floating bar. */
  usePlaceholder?: boolean;
  /** Reaches up to the top edge of the screen. */
  useSafeAreaView?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
}

function useHeaderColors(backgroundColor: string, opacity: number) {
  const colors = useColors();
  const white = colors.textLabelWhite;
  if (backgroundColor === 'transparent') return { background: 'rgba(0, 0, 0, 0)', text: white };
  if (backgroundColor === 'black') {
    return { background: hexToRgba(colors.textLabelBlack, opacity), text: white };
  }
  return {
    background: hexToRgba(colors.background0, opacity),
    text: backgroundColor || opacity ? colors.typography800 : white,
  };
}

interface Widths {
  bar?: number;
  start: number;
  end: number;
}

/**
 * The title stands in the middle of the bar, as wide as it can be without running under what stands
 * at the sides. Where that is too little, it stands in the middle between them.
 */
function placeOfTitle({ bar, start, end }: Widths): TextStyle {
  if (!bar) return {};
  const maxWidth = bar - 2 * Math.max(start, end);
  if (maxWidth >= LEAST_ROOM) return { maxWidth };
  return { maxWidth: Math.max(0, bar - start - end), insetInlineStart: (start - end) / 2 };
}

function useTitlePlace(showRight: boolean) {
  const [widths, setWidths] = useState<Widths>({ start: 0, end: 0 });
  const measure =
    (part: keyof Widths) =>
    ({ nativeEvent }: LayoutChangeEvent) =>
      setWidths((last) => ({ ...last, [part]: nativeEvent.layout.width }));
  return { measure, place: placeOfTitle({ ...widths, end: showRight ? widths.end : 0 }) };
}

export function NavHeader({
  title,
  titleSlot,
  showBack = true,
  onBackPress,
  leftSlot,
  showRight = false,
  rightSlot,
  className,
  showBorder = false,
  backgroundColor = '',
  backgroundOpacity = 1,
  isFixed = false,
  usePlaceholder = false,
  useSafeAreaView = false,
  onLayout,
}: NavHeaderProps) {
  const { goBack } = useAppNavigation();
  const { top } = useSafeAreaInsets();
  const { background, text } = useHeaderColors(backgroundColor, backgroundOpacity);
  const { measure, place } = useTitlePlace(showRight);

  return (
    <>
      <View
        className={cn(
          'px-3',
          isFixed && 'absolute inset-x-0 top-0 z-50',
          showBorder && 'border-b border-border-100',
          className,
        )}
        style={{
          height: useSafeAreaView ? HEIGHT + top : HEIGHT,
          paddingTop: useSafeAreaView && isFixed ? top : 0,
          backgroundColor: background,
        }}
        onLayout={onLayout}
      >
        <View
          className="flex-1 flex-row items-center justify-between"
          pointerEvents="box-none"
          onLayout={measure('bar')}
        >
          <View className="absolute inset-0 items-center justify-center" pointerEvents="box-none">
            <View className="w-4/5 items-center" pointerEvents="box-none">
              {titleSlot ?? (
                <Text
                  role="heading"
                  numberOfLines={2}
                  maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
                  className="whole-letters text-center text-base leading-4.5 font-semibold"
                  style={[{ color: text }, place]}
                >
                  {title}
                </Text>
              )}
            </View>
          </View>
          <View className="h-full flex-row items-center" onLayout={measure('start')}>
            {leftSlot ?? (showBack && <BackButton color={text} onPress={onBackPress ?? goBack} />)}
          </View>
          {showRight && (
            <View className="h-full flex-row items-center" onLayout={measure('end')}>
              {rightSlot}
            </View>
          )}
        </View>
      </View>
      {usePlaceholder && <View style={{ height: HEIGHT + top }} />}
    </>
  );
}
