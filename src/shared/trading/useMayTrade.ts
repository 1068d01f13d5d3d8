import { useState } from 'react';

import { useIsHere } from '@/components/hooks/useIsHere';
import { useThrottle } from '@/core/hooks/useThrottle';
import { checkMtTradePermissionOnAction } from '@/core/trading/permission';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { MtAccount } from '@/core/trading/types';
import { store } from '@/store';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { checkSceneRestriction, type Scene } from './checkSceneRestriction';

interface Conditions {
  /** What the member's country and this version of the app allow, as the screen knows it. */
  isAllowed?: boolean;
  /** Asks whether enough has been deposited for the account to trade. */
  needsTradePermission?: boolean;
  /** What the account must not be barred from; null asks nothing. */
  scene?: Scene | null;
  /** Whether the member still wants it, beside being on the screen with the same account. */
  isWanted?: () => boolean;
}

/** What the member wants to do, with the account that may do it. */
type Action = (account: MtAccount | null) => unknown;

const getAccount = () => selectDefaultAccount(store.getState());

async function askServer(account: MtAccount | null, conditions: Conditions): Promise<boolean> {
  const { needsTradePermission = false, scene = 'disable_trade' } = conditions;
  const { loginid, server_id, currency } = account ?? {};
  if (needsTradePermission) {
    const mayTrade = await checkMtTradePermissionOnAction(loginid, server_id, currency || 'USD');
    if (!mayTrade) return false;
  }
  // Nobody has barred a visitor, who is asked to sign in next.
  if (!scene || !selectIsLoggedIn(store.getState())) return true;
  // Who cannot be asked has not allowed it; the member has been told why.
  return checkSceneRestriction([scene], server_id, loginid).catch(() => false);
}

/**
 * Whether the press that waits for its answer still counts. Of the whole app: two presses on two
 * buttons must not open two dialogs, nor send two orders.
 */
let isAwaited: (() => boolean) | undefined;

/**
 * Lets a press through once all who have a say have allowed it: one at a time, and one a second.
 * Each refusal explains itself. What is allowed too late, when the member has left the screen or
 * changed the account, does not happen, and holds up no other press.
 */
export function useMayTrade(conditions: Conditions = {}) {
  const [isAsking, setIsAsking] = useState(false);
  const isHere = useIsHere();

  const ifAllowed = useThrottle(async (action: Action) => {
    if (conditions.isAllowed === false || isAwaited?.()) return;
    const account = getAccount();
    const isWanted = () =>
      isHere.current &&
      conditions.isWanted?.() !== false &&
      isSameTradingAccount(account, getAccount());
    isAwaited = isWanted;
    setIsAsking(true);
    try {
      const mayTrade = await askServer(account, conditions);
      // Whoever has come back meanwhile may have pressed another button.
      if (mayTrade && isAwaited === isWanted && isWanted()) await action(account);
    } finally {
      if (isAwaited === isWanted) isAwaited = undefined;
      setIsAsking(false);
    }
  });
  return { ifAllowed, isAsking };
}
