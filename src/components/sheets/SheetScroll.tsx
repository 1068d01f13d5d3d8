import { use } from 'react';
import { Platform, type ScrollViewProps } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedProps,
  useAnimatedScrollHandler,
  useSharedValue,
  type FlatListPropsWithLayout,
} from 'react-native-reanimated';

import { RevealContext, useReveal } from '@/components/ui/reveal';

import { SheetDragContext } from './SheetPanel';

/** What a scrolling child needs to hand a drag over to the sheet while it stands at its top. */
function useSheetScroll() {
  const dragging = use(SheetDragContext);
  if (!dragging) throw new Error('A sheet’s scroll view must stand in a sheet');
  const { drag, isDragged } = dragging;
  const scrolled = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrolled.set(contentOffset.y));
  const animatedProps = useAnimatedProps(() => ({ scrollEnabled: !isDragged.get() }));

  const scroll = Gesture.Native();
  const gesture = Gesture.Simultaneous(
    scroll,
    drag(scrolled).simultaneousWithExternalGesture(scroll),
  );
  return {
    gesture,
    scrolling: {
      onScroll,
      // Browsers leave a list at its top alone, and animating its properties fails there.
      animatedProps: Platform.OS === 'web' ? undefined : animatedProps,
      scrollEventThrottle: 16,
      bounces: false,
      overScrollMode: 'never',
      keyboardShouldPersistTaps: 'handled',
      showsVerticalScrollIndicator: false,
    },
  } as const;
}

/** Scrolls inside a sheet; pulled down from its top, it drags the sheet. */
export function SheetScrollView({ children, ...props }: ScrollViewProps) {
  const { gesture, scrolling } = useSheetScroll();
  const { scroll, reveal, revealFocused } = useReveal();
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      {/* The keyboard may leave room for little more than the focused field. */}
      <Animated.ScrollView
        ref={scroll}
        onLayout={revealFocused}
        onFocus={revealFocused}
        {...scrolling}
        {...props}
      >
        <RevealContext value={reveal}>{children}</RevealContext>
      </Animated.ScrollView>
    </GestureDetector>
  );
}

/** The same for a long list. */
export function SheetFlatList<Item>(props: FlatListPropsWithLayout<Item>) {
  const { gesture, scrolling } = useSheetScroll();
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <Animated.FlatList {...scrolling} {...props} />
    </GestureDetector>
  );
}
