import type { FieldErrors } from '@/components/forms/useFieldErrors';
import { i18n } from '@/core/i18n';
import { isEmailAddress } from '@/shared/security/emailAddress';
import { LOGIN_PASSWORD_MIN } from '@/shared/security/loginPassword';

import type { Account } from './signInFlow';

function accountError({ loginType, accountValue }: Account): string | undefined {
  if (loginType === 'phone') {
    return accountValue ? undefined : i18n.t('login:errors.phoneRequired');
  }
  if (!accountValue) return i18n.t('login:errors.emailRequired');
  return isEmailAddress(accountValue) ? undefined : i18n.t('login:errors.emailInvalid');
}

/** Old passwords may break the rules for new ones; only what can be none is refused. */
export const checkLogin = (
  account: Account,
  password: string,
): FieldErrors<'account' | 'password'> => ({
  account: accountError(account),
  password:
    password.trim().length < LOGIN_PASSWORD_MIN ? i18n.t('login:errors.passWordError') : undefined,
});
