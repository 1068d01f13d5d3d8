import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';

import { RevealContext, useReveal } from '@/components/ui/reveal';
import { KeyboardAwareScrollView, useKeyboardHeight } from '@/platform/keyboard';

import { FOOTER_GAP, useFooterRoom } from './Footer';

/** Between the focused field and what stands below it: room for its message. */
const SPACE = 24;

interface KeyboardWrapperProps {
  /** With any mode but "resize" the content neither scrolls nor follows the keyboard. */
  mode?: 'resize' | 'none';
  /** Stands below what scrolls, and on the keyboard while somebody types. */
  footer?: ReactNode;
  children?: ReactNode;
}

/** The body of a page with a form: it keeps the focused field above the keyboard, and scrolls to a wrong one. */
export function KeyboardWrapper({ mode = 'resize', footer, children }: KeyboardWrapperProps) {
  const keyboard = useKeyboardHeight();
  const [footerHeight, setFooterHeight] = useState(0);
  const footerRoom = useFooterRoom();
  // The footer's own room for the system's gesture area may lie behind the keyboard.
  const spared = footer ? Math.max(0, footerRoom - FOOTER_GAP) : 0;
  const covered = useDerivedValue(() => Math.max(0, keyboard.get() - spared));
  const lifted = useAnimatedStyle(() => ({ transform: [{ translateY: -covered.get() }] }));
  const { scroll, reveal } = useReveal(covered);
  if (mode !== 'resize') {
    return (
      <>
        <View className="flex-1">{children}</View>
        {footer}
      </>
    );
  }
  return (
    <>
      <KeyboardAwareScrollView
        ref={scroll}
        bottomOffset={footer ? SPACE + footerHeight : SPACE}
        contentContainerStyle={{ flexGrow: 1 }}
        keyboardShouldPersistTaps="handled"
      >
        <View className="grow">
          <RevealContext value={reveal}>{children}</RevealContext>
        </View>
      </KeyboardAwareScrollView>
      {footer && (
        <Animated.View
          onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
          style={lifted}
        >
          {footer}
        </Animated.View>
      )}
    </>
  );
}
