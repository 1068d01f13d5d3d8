import { createContext, use, type ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

const ScreenWidth = createContext<number | undefined>(undefined);

/** The width that a screen has; the window's for what lies over the screens. */
export function useScreenWidth(): number {
  const { width } = useWindowDimensions();
  return use(ScreenWidth) ?? width;
}

/** Keeps the screens of a phone that is held sideways beside its notch. They need not look after it. */
export function ScreenRoom({ children }: { children: ReactNode }) {
  const { width } = useWindowDimensions();
  const { left, right, top, bottom } = useSafeAreaInsets();
  return (
    <View className="flex-1 bg-background-0" style={{ paddingLeft: left, paddingRight: right }}>
      <ScreenWidth value={width - left - right}>
        <SafeAreaInsetsContext value={{ top, bottom, left: 0, right: 0 }}>
          {children}
        </SafeAreaInsetsContext>
      </ScreenWidth>
    </View>
  );
}
