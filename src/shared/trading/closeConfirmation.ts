import { forgetWithLogin } from '@/core/memberData';
import { createObservable } from '@/core/observable';
import { storage } from '@/platform/storage';

import type { OrderAccount, OrderKey } from './liveOrder';
import { closePosition } from './orderCommands';

interface CloseRequest {
  account: OrderAccount;
  position: OrderKey;
}

/** What the member is asked about; `ClosePositionConfirm` shows the question. */
export const closeConfirmation = createObservable<CloseRequest | null>(null);
forgetWithLogin(() => closeConfirmation.set(null));

const KEY = 'remindChecked';
const NOT_AGAIN = 'remind';

export const askNoMore = (): Promise<void> => storage.setItem(KEY, NOT_AGAIN);

/** Closes a whole position at market price, after a question unless the member wants none. */
export async function askToClosePosition(request: CloseRequest): Promise<void> {
  const answer = await storage.getItem(KEY).catch(() => null);
  if (answer === NOT_AGAIN) closePosition(request.account, request.position);
  else closeConfirmation.set(request);
}
