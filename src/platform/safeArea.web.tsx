import type { ComponentProps } from 'react';
import { useWindowDimensions } from 'react-native';
import { SafeAreaFrameContext, SafeAreaProvider as Provider } from 'react-native-safe-area-context';

/** The library measures a browser's window once, and so misses that it was turned or resized. */
export function SafeAreaProvider({ children, ...rest }: ComponentProps<typeof Provider>) {
  const { width, height } = useWindowDimensions();
  return (
    <Provider {...rest}>
      <SafeAreaFrameContext value={{ x: 0, y: 0, width, height }}>{children}</SafeAreaFrameContext>
    </Provider>
  );
}
