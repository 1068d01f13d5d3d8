import { forgetWithLogin } from '@/core/memberData';
import { createObservable } from '@/core/observable';
import { storage } from '@/platform/storage';
import { store } from '@/store';
import { selectIsOwnChoice, takeChoice } from '@/store/slice/AccountSlice';

import type { OrderAccount, OrderKey } from './liveOrder';
import { closePosition } from './orderCommands';
import type { Wish } from './tradePress';

interface CloseRequest {
  account: OrderAccount;
  position: OrderKey;
}

/** What the member is asked about; `ClosePositionConfirm` shows the question. */
export const closeConfirmation = createObservable<CloseRequest | null>(null);
/** Whether they have ticked there that they want no further question. */
export const isLastTime = createObservable(false);
forgetWithLogin(() => {
  closeConfirmation.set(null);
  isLastTime.set(false);
});

const KEY = 'remindChecked';
const NOT_AGAIN = 'remind';

/** Whether somebody on this phone wants no further question. A press cannot wait for the storage. */
let isUnwanted = false;
storage.getItem(KEY).then(
  (answer) => {
    isUnwanted ||= answer === NOT_AGAIN;
  },
  () => {},
);

export function askNoMore(): Promise<void> {
  isUnwanted = true;
  store.dispatch(takeChoice(KEY));
  return storage.setItem(KEY, NOT_AGAIN);
}

/** Closes a whole position at market price, after a question unless the member wants none. */
export function wishToClose(position: OrderKey): Wish {
  const isOrder = isUnwanted && selectIsOwnChoice(KEY)(store.getState());
  return {
    aim: 'close',
    isOrder,
    asks: ['restriction'],
    act: (account) =>
      isOrder ? closePosition(account, position) : closeConfirmation.set({ account, position }),
  };
}
