import { NavigationBar } from 'expo-navigation-bar';
import { StatusBar } from 'expo-status-bar';

import { useColorMode } from '../theme/ColorMode';

/** Dark marks on light system bars, and the other way round. */
export function ThemedStatusBar() {
  const marks = useColorMode().colorMode === 'dark' ? 'light' : 'dark';
  return (
    <>
      <StatusBar style={marks} />
      <NavigationBar style={marks} />
    </>
  );
}
