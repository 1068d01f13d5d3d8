import { switchDefaultAccount } from '@/core/api/accountApi';
import { isEnvelope } from '@/core/http/envelope';
import { createObservable, useObservable } from '@/core/observable';
import type { Numeric } from '@/core/trading/types';
import { trade } from '@/store/trading/useTrade';

/** The account that is being made the current one, by its `ext_id`. */
const target = createObservable<Numeric | null>(null);

export const useSwitchTarget = (): Numeric | null => useObservable(target);

/**
 * Makes another account the current one, then moves the app to it. One switch at a time: a press
 * during another does nothing. Gives whether the account was switched.
 */
export async function switchAccount(
  id: Numeric,
  moveApp: () => unknown = trade.updateAccount,
): Promise<boolean> {
  if (target.get() !== null) return false;
  target.set(id);
  try {
    const { data } = await switchDefaultAccount({ id });
    if (data) await moveApp();
    return Boolean(data);
  } catch (failure) {
    // The request layer has told the user. Without an answer the server may have switched all the same.
    if (!isEnvelope(failure)) await trade.renewAccount();
    return false;
  } finally {
    target.set(null);
  }
}
