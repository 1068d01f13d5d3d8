import { createContext, use, useRef, useState, type ComponentType, type ReactNode } from 'react';
import { View, type HostInstance } from 'react-native';
import {
  KeyboardAwareScrollView as AwareScrollView,
  useKeyboardHandler,
  useReanimatedFocusedInput,
  useWindowDimensions,
} from 'react-native-keyboard-controller';
import { measure, useAnimatedRef, type AnimatedRef } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import type { KeyboardAwareScrollViewProps } from './keyboard.types';

const ScrollView = AwareScrollView as ComponentType<KeyboardAwareScrollViewProps>;

const NextPressContext = createContext<AnimatedRef<View> | undefined>(undefined);

/** Stands around the button that the fields lead to, where it scrolls with them. */
export function NextPress({ children }: { children: ReactNode }) {
  return (
    <View ref={use(NextPressContext)} collapsable={false}>
      {children}
    </View>
  );
}

/** Brings its focused field above the on-screen keyboard, and the next press with it where both have room. */
export function KeyboardAwareScrollView({
  bottomOffset = 0,
  onLayout,
  ...props
}: KeyboardAwareScrollViewProps) {
  const { height: windowHeight } = useWindowDimensions();
  const view = useRef<HostInstance>(null);
  const button = useAnimatedRef<View>();
  const isOpen = useRef(false);
  /** Points between the end of the focused field and that of the button. */
  const [distance, setDistance] = useState(0);

  function showButton(wanted: number, buttonHeight: number, taken: number): void {
    const wasOpen = isOpen.current;
    isOpen.current = true;
    view.current?.measureInWindow((_x, top) => {
      const room = windowHeight - top - taken - bottomOffset;
      // Half a button can be read and pressed. For less the field stays where it is.
      const isNear = wanted > 0 && wanted - buttonHeight / 2 <= room;
      const next = isNear ? Math.min(wanted, room) : 0;
      // With less room than it was scrolled for, the page would jump when the keyboard closes.
      setDistance((before) => (wasOpen ? Math.max(before, next) : next));
    });
  }
  function close(): void {
    isOpen.current = false;
  }

  const { input } = useReanimatedFocusedInput();
  useKeyboardHandler(
    {
      onStart(keyboard) {
        'worklet';
        if (keyboard.height === 0) return scheduleOnRN(close);
        const field = input.get()?.layout;
        // Without a button there is nothing to measure, and phones don't forgive the attempt.
        const place = field && button() && measure(button);
        if (!place) return;
        const wanted = place.pageY + place.height - field.absoluteY - field.height;
        scheduleOnRN(showButton, wanted, place.height, keyboard.height + field.height);
      },
    },
    [showButton, close],
  );

  return (
    <NextPressContext value={button}>
      <ScrollView
        {...props}
        bottomOffset={bottomOffset + distance}
        onLayout={(event) => {
          view.current = event.currentTarget;
          onLayout?.(event);
        }}
      />
    </NextPressContext>
  );
}
