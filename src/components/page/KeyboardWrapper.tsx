import type { ReactNode, Ref } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, View } from 'react-native';

interface KeyboardWrapperProps {
  ref?: Ref<ScrollView>;
  /** With any mode but "resize" the content neither scrolls nor follows the keyboard. */
  mode?: 'resize' | 'none';
  children?: ReactNode;
}

/** Keeps the focused field visible above the on-screen keyboard. */
export function KeyboardWrapper({ ref, mode = 'resize', children }: KeyboardWrapperProps) {
  if (mode !== 'resize') return <View className="flex-1">{children}</View>;
  return (
    // Android's scroll view follows its focused field when it shrinks; that of iOS does it by itself.
    <KeyboardAvoidingView enabled={Platform.OS === 'android'} behavior="padding" className="flex-1">
      <ScrollView
        ref={ref}
        contentContainerClassName="grow"
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
      >
        <View className="grow">{children}</View>
      </ScrollView>
    </KeyboardAvoidingView>
  );
}
