import { resetLoginExpiredAlertState } from '@/core/http/client';

import { logout } from './logout';
import { getLogin } from './session';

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
  // A visitor has none: a screen that was left to them has asked for what was the member's.
  if (getLogin() === null) {
    resetLoginExpiredAlertState();
  } else if (!open) {
    logout()
      .catch(() => {})
      .finally(resetLoginExpiredAlertState);
  } else if (!open()) {
    resetLoginExpiredAlertState();
  }
}
