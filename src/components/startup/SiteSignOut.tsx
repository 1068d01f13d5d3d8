import { useState } from 'react';

import { SiteDataRemoval } from '@/platform/SiteDataRemoval';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

/** With each login that ends, the web sites inside the app forget the member too. */
export function SiteSignOut() {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const [wasLoggedIn, setWasLoggedIn] = useState(isLoggedIn);
  const [isForgetting, setForgetting] = useState(false);
  if (isLoggedIn !== wasLoggedIn) {
    setWasLoggedIn(isLoggedIn);
    if (!isLoggedIn) setForgetting(true);
  }
  return isForgetting && <SiteDataRemoval onEnd={() => setForgetting(false)} />;
}
