import { useEffect, useState } from 'react';

import { globalDialogs } from '@/components/dialogs/globalDialogs';
import { useCountryBusinessPermission } from '@/components/hooks/useCountryBusinessPermission';
import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { useLatest } from '@/core/hooks/useLatest';
import { hasFundPassword, isVerified } from '@/core/memberStatus';
import type { PendingNavigation } from '@/core/pendingNavigation';
import { useAppSelector } from '@/store/hooks';
import { forceUpdateUserInfo } from '@/store/session';
import { selectIsLoggedIn, selectUserInfo } from '@/store/slice/AuthSlice';

import { askToSignIn } from './askToSignIn';
import { useHasDeposited } from './useHasDeposited';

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
  const asksDeposit = isLoggedIn && needs.includes('deposit');
  const hasDeposited = useHasDeposited(asksDeposit && isInFront);
  const [isAsking, setAsking] = useState(false);

  useEffect(() => {
    if (!isInFront) return;
    void fetchCountryBusinessPermission();
    if (isLoggedIn) void forceUpdateUserInfo({ isBackground: true });
  }, [isInFront, isLoggedIn, fetchCountryBusinessPermission]);

  const has = useLatest({
    login: isLoggedIn,
    identity: isVerified(member),
    fundPassword: hasFundPassword(member),
  });
  const askFor: Record<Need, () => unknown> = {
    login: () => askToSignIn(returnTo),
    deposit: () => globalDialogs.account.open(),
    identity: () => globalDialogs.kyc.open(),
    fundPassword: () => globalDialogs.security.open(),
  };

  return {
    isAllowed,
    /** A press waits for what the server says of the member. */
    isAsking,
    /** Goes on if the member may. If not, they are told. */
    async pass(goOn: () => void): Promise<void> {
      if (!isAllowed) return;
      let deposit: boolean | undefined = true;
      if (asksDeposit) {
        setAsking(true);
        deposit = await hasDeposited();
        setAsking(false);
        // They have gone on elsewhere.
        if (deposit === undefined) return;
      }
      const missing = needs.find((need) => !{ ...has.current, deposit }[need]);
      if (missing) void askFor[missing]();
      else goOn();
    },
  };
}
