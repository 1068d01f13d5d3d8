import { resetLoginExpiredAlertState } from '@/core/http/client';

import { logout } from './logout';

/** Shows the login-expired dialog. Gives false when it did not open. */
type Opener = () => boolean;

let open: Opener | undefined;

/** The dialog's host registers itself while it is mounted. */
export function registerLoginExpiredAlert(opener: Opener): () => void {
  open = opener;
  return () => {
    if (open === opener) open = undefined;
  };
}

/** Tells of an expired login, or signs out where nothing can tell. The next one is told of again. */
export function handleLoginExpired(): void {
  if (!open) {
    logout()
      .catch(() => {})
      .finally(resetLoginExpiredAlertState);
  } else if (!open()) {
    resetLoginExpiredAlertState();
  }
}
