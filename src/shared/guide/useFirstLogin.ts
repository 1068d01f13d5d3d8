import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useState } from 'react';

import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { storage } from '@/platform/storage';
import { store } from '@/store';
import { useAppSelector } from '@/store/hooks';
import { clearShowKycGuide, selectIsLoggedIn, selectShowKycGuide } from '@/store/slice/AuthSlice';

/** The longest that a screen takes to come to the front. Browsers never tell that it has. */
const ARRIVAL_MS = 500;

/** Whether the guide is due, which it is once. */
async function takeGuide(): Promise<boolean> {
  const isDue =
    selectShowKycGuide(store.getState()) || (await storage.getItem('isFistLogin')) !== null;
  if (!isDue) return false;
  await storage.removeItem('isFistLogin');
  await storage.setItem('guideCompleted', 'true');
  store.dispatch(clearShowKycGuide());
  return true;
}

/**
 * Starts the guide for a newcomer once the screen stands still in front of them. Tells whether it
 * has been seen to, so that other dialogs can come.
 */
export function useFirstLogin(startGuide: () => void): boolean {
  const { getParent } = useNavigation<NavigationProp<ParamListBase>>();
  const isInFront = useScreenFocus();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const isArmed = useAppSelector(selectShowKycGuide);
  const [isSettled, setSettled] = useState(false);

  const settle = useEffectEvent(async () => {
    // A store that cannot be read shows no guide.
    if (await takeGuide().catch(() => false)) startGuide();
    setSettled(true);
  });

  useEffect(() => {
    if (!isInFront || !isLoggedIn) return;
    const arrive = () => {
      leave();
      void settle();
    };
    const timer = setTimeout(arrive, ARRIVAL_MS);
    const stack = getParent<NativeStackNavigationProp<ParamListBase>>();
    const unsubscribe = stack?.addListener('transitionEnd', arrive);
    function leave() {
      clearTimeout(timer);
      unsubscribe?.();
    }
    return leave;
  }, [isInFront, isLoggedIn, isArmed, getParent]);

  return isSettled;
}
