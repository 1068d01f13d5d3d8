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

/** Of the whole app: two presses on two buttons must not open two dialogs, nor send two orders. */
let isAnyAsking = false;

/**
 * Lets a press through once all who have a say have allowed it: one at a time, and one a second.
 * Each refusal explains itself. What is allowed too late, when the member has left the screen or
 * changed the account, does not happen.
 */
export function useMayTrade(conditions: Conditions = {}) {
  const [isAsking, setIsAsking] = useState(false);
  const isHere = useIsHere();

  async function ask(action: Action): Promise<void> {
    const account = getAccount();
    const mayTrade = await askServer(account, conditions);
    const isWanted = isHere.current && isSameTradingAccount(account, getAccount());
    if (mayTrade && isWanted) await action(account);
  }

  const ifAllowed = useThrottle((action: Action) => {
    if (conditions.isAllowed === false || isAnyAsking) return;
    isAnyAsking = true;
    setIsAsking(true);
    void ask(action).finally(() => {
      isAnyAsking = false;
      setIsAsking(false);
    });
  });
  return { ifAllowed, isAsking };
}
