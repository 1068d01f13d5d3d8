import type { ReactNode } from 'react';
import { View } from 'react-native';

import { RevealContext, useReveal } from '@/components/ui/reveal';
import { KeyboardAwareScrollView } from '@/platform/keyboard';

/** Between the focused field and the keyboard: room for its message. */
const SPACE = 24;

interface KeyboardWrapperProps {
  /** With any mode but "resize" the content neither scrolls nor follows the keyboard. */
  mode?: 'resize' | 'none';
  children?: ReactNode;
}

/** The body of a page with a form: it keeps the focused field above the keyboard, and scrolls to a wrong one. */
export function KeyboardWrapper({ mode = 'resize', children }: KeyboardWrapperProps) {
  const { scroll, reveal } = useReveal();
  if (mode !== 'resize') return <View className="flex-1">{children}</View>;
  return (
    <KeyboardAwareScrollView
      ref={scroll}
      bottomOffset={SPACE}
      contentContainerStyle={{ flexGrow: 1 }}
      keyboardShouldPersistTaps="handled"
    >
      <View className="grow">
        <RevealContext value={reveal}>{children}</RevealContext>
      </View>
    </KeyboardAwareScrollView>
  );
}
