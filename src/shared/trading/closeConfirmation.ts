import { forgetWithLogin } from '@/core/memberData';
import { createObservable } from '@/core/observable';
import { storage } from '@/platform/storage';
import { store } from '@/store';
import { selectIsOwnChoice, takeChoice } from '@/store/slice/AccountSlice';

import type { OrderAccount, OrderKey } from './liveOrder';
import { closePosition } from './orderCommands';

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

export function askNoMore(): Promise<void> {
  store.dispatch(takeChoice(KEY));
  return storage.setItem(KEY, NOT_AGAIN);
}

/** Whether the member closes positions without a question. */
export async function closesUnasked(): Promise<boolean> {
  const answer = await storage.getItem(KEY).catch(() => null);
  return answer === NOT_AGAIN && selectIsOwnChoice(KEY)(store.getState());
}

/** Closes a whole position at market price, after a question unless the member wants none. */
export async function askToClosePosition(request: CloseRequest): Promise<void> {
  if (await closesUnasked()) closePosition(request.account, request.position);
  else closeConfirmation.set(request);
}
