import { orderModifyApi } from '@/core/api/tradeApi';
import { appEvents } from '@/core/events';
import { inFull } from '@/core/format/number';
import { failureMessage, isEnvelope, isLoginExpired } from '@/core/http/envelope';
import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';
import { SELL_BUY, type PageSource } from '@/core/trading/constants';
import { formatAmount } from '@/core/trading/format';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { Numeric, OpenOrderRecord } from '@/core/trading/types';
import { store } from '@/store';
import { holdLogin } from '@/store/session';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';
import { addMessageData, updatePeddingOrder } from '@/store/slice/OrderSlice';
import { audioService } from '@/store/trading/audioService';

import type { LevelChange } from './levels';

export interface OrderChange extends LevelChange {
  /** The trigger price of a pending order. */
  price?: Numeric;
}

const getAccount = () => selectDefaultAccount(store.getState());

function tellSuccess(order: OpenOrderRecord, { price, tp, sl }: OrderChange): void {
  const { DIGITS, OPEN_PRICE } = order;
  const levels = {
    TP: formatAmount(tp ?? (order.TP || 0), DIGITS),
    SL: formatAmount(sl ?? (order.SL || 0), DIGITS),
  };
  store.dispatch(
    addMessageData(
      order.CMD > SELL_BUY.SELL
        ? {
            event: 'pendingupdate',
            data: { ...levels, PRICE: String(inFull(price ?? OPEN_PRICE)) },
          }
        : { event: 'positionupdate', data: levels },
    ),
  );
  void audioService.playOrderSuccessSound();
}

function tellFailure(failure: unknown): void {
  if (isLoginExpired(failure)) return;
  // Without a verdict the trade server may well have made the change.
  if (!isEnvelope(failure)) {
    appEvents.emit('order:unanswered');
    return Toast.error(i18n.t('order:tradeMessage.noAnswer'));
  }
  const message = failureMessage(failure) ?? i18n.t('order:targetProfit.errors.unknownError');
  store.dispatch(addMessageData({ event: 'failed', data: { message } }));
  void audioService.playOrderFailedSound();
}

/**
 * Has the trade server change an order of the current account, and tells how that went, whatever the
 * member does meanwhile. Resolves with whether it is done.
 */
export async function changeOrder(
  order: OpenOrderRecord,
  source: PageSource,
  change: OrderChange,
): Promise<boolean> {
  const account = getAccount();
  const isTheirs = holdLogin();
  const { TICKET } = order;
  try {
    await orderModifyApi({
      exchange_name: account?.server_name,
      loginid: account?.loginid ?? 0,
      ticket: TICKET,
      ...change,
    });
  } catch (failure) {
    if (isTheirs()) tellFailure(failure);
    return false;
  }
  if (!isTheirs()) return false;
  // The gateway announces the new levels of positions, but not those of pending orders.
  if (order.CMD > SELL_BUY.SELL && isSameTradingAccount(account, getAccount())) {
    const { price, tp, sl } = change;
    const updates = {
      ...(price !== undefined && { OPEN_PRICE: price }),
      ...(tp !== undefined && { TP: tp }),
      ...(sl !== undefined && { SL: sl }),
    };
    store.dispatch(updatePeddingOrder({ source, orderId: TICKET, updates }));
  }
  tellSuccess(order, change);
  return true;
}
