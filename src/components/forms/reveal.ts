import { createContext, useRef } from 'react';
import type { ScrollView, View } from 'react-native';

/** Brings a field into view. In a sheet, which shows all of its own, it does nothing. */
export const RevealContext = createContext<(field: View) => void>(() => {});

/** What the status bar and the header cover. */
const COVERED = 100;
const SPACE = 16;

/** Scrolls a long form back to the first of the fields that ask for it at once. */
export function useReveal() {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const isTaken = useRef(false);

  function reveal(field: View) {
    if (isTaken.current) return;
    isTaken.current = true;
    setTimeout(() => (isTaken.current = false));
    field.measureInWindow((_x, top) => {
      if (top > COVERED || !content.current) return;
      field.measureLayout(content.current, (_x, y) =>
        scroll.current?.scrollTo({ y: Math.max(0, y - SPACE) }),
      );
    });
  }
  return { scroll, content, reveal };
}
