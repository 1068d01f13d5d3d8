import { useCallback, useRef, useState } from 'react';

import { getCountryBusinessPermissionApi } from '@/core/api/tradeApi';
import {
  isCountryTradeAllowed,
  isDepositAllowed,
  isExternalCopyAllowed,
  isExternalTransferAllowed,
  isPammCopyAllowed,
  isSmartCopyAllowed,
  isStandardCopyAllowed,
  isWithdrawAllowed,
  type CountryBusinessPermission,
} from '@/core/countryPermission';
import { useAppSelector } from '@/store/hooks';
import { selectFollowEnabled, selectTradeEnabled } from '@/store/slice/AppReviewConfigSlice';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { useNetworkReturn } from './useNetworkReturn';

/**
 * Which services the member's country and this version of the app allow. What cannot be learnt is
 * allowed, so the screen asks at each focus, and when a lost network is back this does.
 */
export function useCountryBusinessPermission() {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const tradeEnabled = useAppSelector(selectTradeEnabled);
  const followEnabled = useAppSelector(selectFollowEnabled);
  const [country, setCountry] = useState<CountryBusinessPermission | null>(null);

  const newestFetch = useRef(0);
  const nextFetch = useRef<Promise<void>>(undefined);

  // Screens name it in the dependencies of what runs at each focus.
  const fetchCountryBusinessPermission = useCallback(() => {
    async function fetch(): Promise<void> {
      // A trading view asks at the same moment, for reasons of its own.
      await null;
      nextFetch.current = undefined;
      const thisFetch = ++newestFetch.current;
      const reply = isLoggedIn ? await getCountryBusinessPermissionApi().catch(() => null) : null;
      if (thisFetch === newestFetch.current) setCountry(reply?.data ?? null);
    }
    nextFetch.current ??= fetch();
    return nextFetch.current;
  }, [isLoggedIn]);
  useNetworkReturn(fetchCountryBusinessPermission, { loadsOnFocus: true });

  const tradeAllowed = tradeEnabled && isCountryTradeAllowed(country);
  return {
    tradeAllowed,
    directTradeAllowed: tradeAllowed,
    smartCopyAllowed: followEnabled && isSmartCopyAllowed(country),
    standardCopyAllowed: followEnabled && isStandardCopyAllowed(country),
    externalCopyAllowed: followEnabled && isExternalCopyAllowed(country),
    pammCopyAllowed: followEnabled && isPammCopyAllowed(country),
    depositAllowed: isDepositAllowed(country),
    withdrawAllowed: isWithdrawAllowed(country),
    externalTransferAllowed: isExternalTransferAllowed(country),
    fetchCountryBusinessPermission,
  };
}
