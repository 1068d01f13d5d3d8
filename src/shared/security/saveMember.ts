import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';
import { forceUpdateUserInfo, getLogin } from '@/store/session';

/** A reload that fails is no failure of the change, and the next focus of a screen makes up for it. */
const reload = () => forceUpdateUserInfo({ isBackground: true });

/**
 * Saves a change of the member's own data, reloads the member and says that it is done; closing is
 * left to the form. Once saved it has succeeded, whatever becomes of the rest.
 */
export async function saveMember(
  save: () => Promise<unknown>,
  follow: () => Promise<unknown> = reload,
): Promise<void> {
  const login = getLogin();
  await save();
  // Whoever is signed in by now has changed nothing.
  if (getLogin() !== login) return;
  await follow().catch(() => {});
  Toast.success(i18n.t('securityCenter:common.updateSuccess'));
}
