import { switchDefaultAccount } from '@/core/api/accountApi';
import { hideLoading, showLoading } from '@/core/events';
import { tellRefusal } from '@/core/http/client';
import { isEnvelope } from '@/core/http/envelope';
import { NavigationService } from '@/core/navigation/NavigationService';
import { createObservable, useObservable } from '@/core/observable';
import type { Numeric } from '@/core/trading/types';
import { trade } from '@/store/trading/useTrade';

/** The account that is being made the current one, by its `ext_id`. */
const target = createObservable<Numeric | null>(null);

export const useSwitchTarget = (): Numeric | null => useObservable(target);

interface SwitchOptions {
  /** Moves the app to the account once the server has switched. */
  moveApp?: () => unknown;
  /** Nothing can be pressed meanwhile. */
  isBlocking?: boolean;
}

/** Makes another account the current one. One switch at a time: a press during another does nothing. */
export async function switchAccount(
  id: Numeric,
  { moveApp = trade.updateAccount, isBlocking = false }: SwitchOptions = {},
): Promise<void> {
  if (target.get() !== null) return;
  target.set(id);
  if (isBlocking) showLoading();
  try {
    const { data } = await switchDefaultAccount({ id });
    if (data) await moveApp();
  } catch (failure) {
    tellRefusal(failure);
    // Without an answer the server may have switched all the same.
    if (!isEnvelope(failure)) await trade.renewAccount();
  } finally {
    target.set(null);
    if (isBlocking) hideLoading();
  }
}

/**
 * Makes an account the current one and then opens the tab with its orders. `onSwitched` runs while
 * the app still moves to the account.
 */
export const switchToOrders = (id: Numeric, onSwitched?: () => void): Promise<void> =>
  switchAccount(id, {
    isBlocking: true,
    moveApp() {
      onSwitched?.();
      return trade.updateAccount(() => NavigationService.goOder());
    },
  });
