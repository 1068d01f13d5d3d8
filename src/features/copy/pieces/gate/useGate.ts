import { useEffect } from 'react';

import { globalDialogs } from '@/components/dialogs/globalDialogs';
import { useCountryBusinessPermission } from '@/components/hooks/useCountryBusinessPermission';
import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { useLoaded } from '@/components/lists/useLoaded';
import { getSafetyGuaranteeTipInfo } from '@/core/api/accountApi';
import { hasFundPassword, isVerified } from '@/core/memberStatus';
import type { PendingNavigation } from '@/core/pendingNavigation';
import { useAppSelector } from '@/store/hooks';
import { forceUpdateUserInfo } from '@/store/session';
import { selectIsLoggedIn, selectUserInfo } from '@/store/slice/AuthSlice';

import { askToSignIn } from './askToSignIn';

type Need = 'login' | 'deposit' | 'identity' | 'fundPassword';

interface GateOptions {
  /** What the member's country has to allow. */
  permission:
    'smartCopyAllowed' | 'standardCopyAllowed' | 'externalCopyAllowed' | 'pammCopyAllowed';
  /** What else the member needs, in the order of asking. */
  needs: readonly Need[];
  /** Where a visitor goes on after the sign-in. */
  returnTo?: PendingNavigation;
}

/** Until the server has said more, nothing has been deposited. */
const NO_DEPOSIT = { first_pay_time: 0, has_real_mt_account: false };

/**
 * Lets a member go on to copy, invest or publish only with all that it takes, and leads them to what is
 * missing. What they have seen to elsewhere counts as soon as they are back.
 */
export function useGate({ permission, needs, returnTo }: GateOptions) {
  const isInFront = useScreenFocus();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const member = useAppSelector(selectUserInfo);
  const { [permission]: isAllowed, fetchCountryBusinessPermission } =
    useCountryBusinessPermission();
  const asksDeposit = isLoggedIn && isInFront && needs.includes('deposit');
  const { data: safety = NO_DEPOSIT } = useLoaded(
    asksDeposit ? [] : null,
    getSafetyGuaranteeTipInfo,
  );

  useEffect(() => {
    if (!isInFront) return;
    void fetchCountryBusinessPermission();
    if (isLoggedIn) void forceUpdateUserInfo({ isBackground: true });
  }, [isInFront, isLoggedIn, fetchCountryBusinessPermission]);

  const has: Record<Need, boolean> = {
    login: isLoggedIn,
    deposit: Number(safety.first_pay_time) !== 0 || Boolean(safety.has_real_mt_account),
    identity: isVerified(member),
    fundPassword: hasFundPassword(member),
  };
  const askFor: Record<Need, () => unknown> = {
    login: () => askToSignIn(returnTo),
    deposit: () => globalDialogs.account.open(),
    identity: () => globalDialogs.kyc.open(),
    fundPassword: () => globalDialogs.security.open(),
  };

  return {
    isAllowed,
    /** Whether the member may go on. If not, they have been told. */
    pass(): boolean {
      if (!isAllowed) return false;
      const missing = needs.find((need) => !has[need]);
      if (missing) void askFor[missing]();
      return !missing;
    },
  };
}
