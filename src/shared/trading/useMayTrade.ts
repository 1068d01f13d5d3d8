import { useId, useState } from 'react';

import { useIsHere } from '@/components/hooks/useIsHere';
import { openSheets } from '@/components/sheets/openSheets';
import { isModalLayerOpen } from '@/components/ui/Overlay';
import { useThrottle } from '@/core/hooks/useThrottle';
import { tellRefusal } from '@/core/http/client';
import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { MtAccount } from '@/core/trading/types';
import { store } from '@/store';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';

import { askToTrade, dropQuestions, type TradeQuestion } from './askToTrade';
import { startOrderWait } from './orderWait';

interface Conditions extends TradeQuestion {
  /** What the member's country and this version of the app allow, as the screen knows it. */
  isAllowed?: boolean;
  /**
   * Whether the press itself sends an order, which must not come late. What only leads to a form or a
   * question may take its time, but does not come over what the member has opened meanwhile.
   */
  isOrder: boolean | (() => Promise<boolean>);
  /** Whether the member still wants it, beside being on the screen with the same account. */
  isWanted?: () => boolean;
}

/** What the member wants to do, with the account that may do it. */
type Action = (account: MtAccount | null) => unknown;

const getAccount = () => selectDefaultAccount(store.getState());

interface Press {
  button: string;
  isOrder: boolean;
  /** Whether it still counts. */
  isWanted: () => boolean;
}

/**
 * The press that waits for its answer. Of the whole app: two presses on two buttons must not open two
 * dialogs, nor send two orders.
 */
let awaited: Press | undefined;

/** What sends nothing gives way to another button: it must not keep a position from being closed. */
const isHeldUp = (button: string): boolean =>
  awaited !== undefined && (awaited.isOrder || awaited.button === button) && awaited.isWanted();

/** Gives the way to ask whether a sheet or a dialog has opened since, above the button. */
function watchAbove(): () => boolean {
  const openThen = openSheets.get();
  return () => isModalLayerOpen() || openSheets.get().some((id) => !openThen.includes(id));
}

/**
 * Lets a press through once all who have a say have allowed it: one at a time, and one a second.
 * Each refusal explains itself. What is allowed too late, when the member has left the screen,
 * changed the account or, for a form or a question, opened something above it, does not happen, and
 * holds up no other press.
 */
export function useMayTrade(conditions: Conditions) {
  const [isAsking, setIsAsking] = useState(false);
  const isHere = useIsHere();
  const button = useId();

  const ifAllowed = useThrottle(async (action: Action) => {
    if (conditions.isAllowed === false || isHeldUp(button)) return;
    const { isOrder } = conditions;
    const wait = startOrderWait();
    const account = getAccount();
    const isCovered = watchAbove();
    const isSameAccount = () => isSameTradingAccount(account, getAccount());
    const press: Press = {
      button,
      isOrder: Boolean(isOrder),
      isWanted: () =>
        isHere.current &&
        conditions.isWanted?.() !== false &&
        isSameAccount() &&
        (press.isOrder || !isCovered()),
    };

    async function ask(): Promise<boolean | undefined> {
      if (!press.isOrder) return askToTrade(account, conditions);
      const mayTrade = await askToTrade(account, conditions, wait.inTime);
      return mayTrade && account && press.isWanted() ? wait.reachGateway(account) : mayTrade;
    }

    awaited = press;
    setIsAsking(true);
    try {
      if (typeof isOrder === 'function') press.isOrder = await isOrder();
      const mayTrade = await ask().catch((failure: unknown) => {
        if (awaited === press && isSameAccount()) tellRefusal(failure);
        return false;
      });
      // The member may have pressed another button meanwhile.
      if (awaited !== press) return;
      if (mayTrade !== undefined) dropQuestions();
      if (mayTrade && press.isWanted()) await action(account);
      if (mayTrade === undefined && isSameAccount()) {
        Toast.error(i18n.t('order:tradeMessage.tooLate'));
      }
    } finally {
      if (awaited === press) awaited = undefined;
      setIsAsking(false);
    }
  });
  return { ifAllowed, isAsking };
}
