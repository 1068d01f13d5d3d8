import { use, type Ref } from 'react';
import { Platform, type ScrollViewProps } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedProps,
  useAnimatedScrollHandler,
  useSharedValue,
  type FlatListPropsWithLayout,
} from 'react-native-reanimated';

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
export function SheetScrollView(props: ScrollViewProps & { ref?: Ref<Animated.ScrollView> }) {
  const { gesture, scrolling } = useSheetScroll();
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <Animated.ScrollView {...scrolling} {...props} />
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
