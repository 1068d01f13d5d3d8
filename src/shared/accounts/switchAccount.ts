import { switchDefaultAccount } from '@/core/api/accountApi';
import { hideLoading, showLoading } from '@/core/events';
import { tellRefusal } from '@/core/http/client';
import { isEnvelope } from '@/core/http/envelope';
import { NavigationService } from '@/core/navigation/NavigationService';
import { ORDER_TABS } from '@/core/trading/constants';
import type { Numeric } from '@/core/trading/types';
import { store } from '@/store';
import { useAppSelector } from '@/store/hooks';
import { holdLogin } from '@/store/session';
import { selectSwitchTarget, setSwitchTarget } from '@/store/slice/AccountSlice';
import { trade } from '@/store/trading/useTrade';

export const useSwitchTarget = (): Numeric | null => useAppSelector(selectSwitchTarget);

interface SwitchOptions {
  /** Moves the app to the account once the server has switched. */
  moveApp?: () => unknown;
  /** Nothing can be pressed meanwhile. */
  isBlocking?: boolean;
}

/**
 * Makes another account the current one. One switch at a time: a press during another does nothing.
 * It ends with the login, whose successor has nothing to do with it.
 */
export async function switchAccount(
  id: Numeric,
  { moveApp = trade.updateAccount, isBlocking = false }: SwitchOptions = {},
): Promise<void> {
  if (selectSwitchTarget(store.getState()) !== null) return;
  const isSameLogin = holdLogin();
  store.dispatch(setSwitchTarget(id));
  if (isBlocking) showLoading();
  try {
    const { data } = await switchDefaultAccount({ id });
    if (data && isSameLogin()) await moveApp();
  } catch (failure) {
    if (!isSameLogin()) return;
    tellRefusal(failure);
    // Without an answer the server may have switched all the same.
    if (!isEnvelope(failure)) await trade.renewAccount();
  } finally {
    if (isSameLogin()) {
      store.dispatch(setSwitchTarget(null));
      if (isBlocking) hideLoading();
    }
  }
}

/**
 * Makes an account the current one and then shows its positions. `onSwitched` runs while
 * the app still moves to the account.
 */
export const switchToOrders = (id: Numeric, onSwitched?: () => void): Promise<void> =>
  switchAccount(id, {
    isBlocking: true,
    moveApp() {
      onSwitched?.();
      return trade.updateAccount(() =>
        NavigationService.goOder({ activeTab: ORDER_TABS.POSITIONS }),
      );
    },
  });
