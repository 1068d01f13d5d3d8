import { DialogHandle } from '@/components/dialogs/globalDialogs';
import { storage } from '@/platform/storage';

import { closePosition, type HeldPosition, type OrderAccount } from './orderCommands';

export interface CloseRequest {
  account: OrderAccount;
  position: HeldPosition;
}

/** The dialog that asks first; `ClosePositionConfirm` places it. */
export const closeConfirmation = new DialogHandle<CloseRequest>();

const KEY = 'remindChecked';
const NOT_AGAIN = 'remind';

export const askNoMore = (): Promise<void> => storage.setItem(KEY, NOT_AGAIN);

/** Closes a whole position at market price, after a question unless the member wants none. */
export async function askToClosePosition(request: CloseRequest): Promise<void> {
  const answer = await storage.getItem(KEY).catch(() => null);
  if (answer === NOT_AGAIN) closePosition(request.account, request.position);
  else closeConfirmation.open(request);
}
