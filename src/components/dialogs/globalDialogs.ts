import { getFrontScreen } from '@/core/navigation/navigationRef';

import type { AlertDialogRef } from './ActionsheetSuccess';

/** Opens a dialog that is placed elsewhere, and may not be placed yet. */
export class DialogHandle<Payload = unknown> implements AlertDialogRef<Payload> {
  private dialog: AlertDialogRef<Payload> | null = null;
  private openedOver: string | undefined;

  /** Given to the dialog as its `ref`. */
  place = (dialog: AlertDialogRef<Payload> | null): void => {
    this.dialog = dialog;
  };

  open = (payload?: Payload | null, cancelReason?: string): boolean => {
    this.openedOver = getFrontScreen();
    return this.dialog?.open(payload, cancelReason) ?? false;
  };

  close = (): void => this.dialog?.close();

  /** What concerns one screen is not said over the next. */
  closeIfLeft = (): void => {
    if (this.openedOver !== getFrontScreen()) this.close();
  };
}

/** The dialogs that many screens share; `AlertDialogProvider` places them. */
export const globalDialogs = {
  /** No live trading account yet. */
  account: new DialogHandle(),
  /** Identity not verified. */
  kyc: new DialogHandle(),
  /** No fund password. */
  security: new DialogHandle(),
  withdrawLimit: new DialogHandle(),
  loginExpired: new DialogHandle(),
  vpnRisk: new DialogHandle(),
};
