import { useLayoutEffect, useState, type ReactNode, type RefObject } from 'react';
import { I18nManager, Keyboard, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { Backdrop, Overlay } from './Overlay';

const GAP = 4;

interface DropdownProps {
  isOpen: boolean;
  /** What screen readers call it. */
  label: string;
  /** What it hangs under, or stands on where there is more room, and is as wide as. */
  anchor: RefObject<View | null>;
  /** Called for a press beside it and for the back key. */
  onClose: () => void;
  maxHeight: number;
  children: ReactNode;
}

export function Dropdown({ isOpen, label, anchor, onClose, maxHeight, children }: DropdownProps) {
  const frame = useSafeAreaFrame();
  const [place, setPlace] = useState<{
    top?: number;
    bottom?: number;
    start: number;
    width: number;
  }>();

  useLayoutEffect(() => {
    if (!isOpen) return;
    const measure = () =>
      anchor.current?.measureInWindow((x, y, width, height) => {
        const start = I18nManager.isRTL ? frame.width - x - width : x;
        const below = y + height + GAP;
        const isAbove = below + maxHeight > frame.height && y - GAP >= maxHeight;
        const edge = isAbove ? { bottom: frame.height - y + GAP } : { top: below };
        setPlace({ ...edge, start, width });
      });
    // The anchor may move when the keyboard leaves.
    const subscription = Keyboard.addListener('keyboardDidHide', measure);
    Keyboard.dismiss();
    measure();
    return () => subscription.remove();
  }, [isOpen, anchor, frame.width, frame.height, maxHeight]);

  return (
    <Overlay isOpen={isOpen && place !== undefined} label={label} onRequestClose={onClose}>
      <Backdrop isClear onPress={onClose} />
      <View
        className="absolute overflow-hidden rounded-lg border border-border-100 bg-background-0 shadow-lg"
        style={{ ...place, maxHeight }}
      >
        {children}
      </View>
    </Overlay>
  );
}
