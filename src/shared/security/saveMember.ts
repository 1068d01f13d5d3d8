import { i18n } from '@/core/i18n';
import { announce } from '@/shared/changes/announce';
import { forceUpdateUserInfo } from '@/store/session';

/** A reload that fails is no failure of the change, and the next focus of a screen makes up for it. */
const reload = () => forceUpdateUserInfo({ isBackground: true });

/**
 * Waits for a change of the member's own data, reloads the member and says that it is done; closing is
 * left to the form. Once saved it has succeeded, whatever becomes of the rest.
 */
export const saveMember = (
  change: Promise<unknown>,
  followUp: () => Promise<unknown> = reload,
): Promise<void> =>
  announce(change, i18n.t('securityCenter:common.updateSuccess'), () => followUp().catch(() => {}));
