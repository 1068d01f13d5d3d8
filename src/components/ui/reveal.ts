import { createContext, use, useEffect, useEffectEvent, useRef } from 'react';
import { TextInput, type ScrollView, type View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

/** Brings a field into view; scroll views give the way. */
export const RevealContext = createContext<(field: View) => void>(() => {});

/** For a field that brings itself into view with each message it gets. */
export function useRevealedMessage(message: object | undefined) {
  const field = useRef<View>(null);
  const reveal = use(RevealContext);
  const showField = useEffectEvent(() => field.current && reveal(field.current));
  useEffect(() => {
    if (message) showField();
  }, [message]);
  return field;
}

type Scroller = ScrollView & Pick<View, 'measureInWindow'> & { getInnerViewRef: () => View | null };

const SPACE = 16;

/** Lets a scroll view show the first of the fields that ask for it at once; its last points may be covered. */
export function useReveal(covered?: SharedValue<number>) {
  const scroll = useRef<Scroller>(null);
  const isTaken = useRef(false);

  function reveal(field: View) {
    const view = scroll.current;
    const content = view?.getInnerViewRef();
    if (!view || !content || isTaken.current) return;
    isTaken.current = true;
    setTimeout(() => (isTaken.current = false));
    view.measureInWindow((_x, top, _width, height) =>
      field.measureInWindow((_x, fieldTop, _width, fieldHeight) => {
        const end = top + height - (covered?.get() ?? 0);
        if (fieldTop >= top && fieldTop + fieldHeight <= end) return;
        field.measureLayout(content, (_x, y) => view.scrollTo({ y: Math.max(0, y - SPACE) }));
      }),
    );
  }

  /** For a scroll view that the keyboard makes smaller. */
  function revealFocused() {
    const field = TextInput.State.currentlyFocusedInput?.();
    if (field) reveal(field as unknown as View);
  }
  return { scroll, reveal, revealFocused };
}
