import { NavigationBar } from 'expo-navigation-bar';
import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';

import { useAppActive } from '@/core/hooks/useAppActive';

/** Hides the phone's own bars for as long as it is drawn and the app is in front. */
export function HiddenSystemBars() {
  const [isActive, setIsActive] = useState(true);
  useAppActive(
    () => setIsActive(true),
    () => setIsActive(false),
  );
  return (
    <>
      <StatusBar hidden={isActive} />
      <NavigationBar hidden={isActive} />
    </>
  );
}
