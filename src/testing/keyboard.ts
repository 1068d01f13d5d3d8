import { act } from '@testing-library/react-native';
import { useKeyboardHandler } from 'react-native-keyboard-controller';

/** The on-screen keyboard sets out for a height, and now stands there or on the way. It needs fake timers. */
export function moveKeyboard({ to, now = to }: { to: number; now?: number }): void {
  const event = { progress: 1, duration: 250, target: 1 };
  act(() => {
    for (const [handler] of jest.mocked(useKeyboardHandler).mock.calls) {
      handler.onStart?.({ ...event, height: to });
      handler.onMove?.({ ...event, height: now });
    }
    jest.runOnlyPendingTimers();
  });
}
