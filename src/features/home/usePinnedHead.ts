import { useRef, useState, type RefObject } from 'react';
import type {
  FlatList,
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
} from 'react-native';

import { DRAG_BEGINS, DRAG_ENDS } from '@/platform/scrollDrag';

/** The head of a list that stays in view once what stands above it has been scrolled away. */
export function usePinnedHead(scroller: RefObject<FlatList | null>) {
  const [heights, setHeights] = useState({ list: 0, above: 0 });
  const scrolled = useRef(0);
  const hasTurnedBack = useRef(false);
  const isPinned = () => scrolled.current >= heights.above;
  const scrollTo = (offset: number, animated: boolean) =>
    scroller.current?.scrollToOffset({ offset, animated });

  const measure =
    (part: keyof typeof heights) =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      const { height } = nativeEvent.layout;
      setHeights((known) => ({ ...known, [part]: height }));
    };

  return {
    measureAbove: measure('above'),
    /** The least height of the content with which the head can stay where it is. */
    roomToPin: heights.list + heights.above,
    listProps: {
      onLayout: measure('list'),
      scrollEventThrottle: 50,
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void {
        const { y } = nativeEvent.contentOffset;
        if (y < scrolled.current) hasTurnedBack.current = true;
        scrolled.current = y;
      },
      [DRAG_BEGINS]: () => {
        hasTurnedBack.current = false;
      },
      [DRAG_ENDS]: () => {
        // Whoever turns back among the rows wants to see the cards again.
        if (hasTurnedBack.current && isPinned()) scrollTo(0, true);
      },
    },
    /** Brings the first row under the pinned head. */
    showFirstRow(): void {
      if (isPinned()) scrollTo(heights.above, false);
    },
  };
}
