import type { FieldErrors } from '@/components/forms/useFieldErrors';
import { i18n } from '@/core/i18n';
import { isEmailAddress } from '@/shared/security/emailAddress';
import { LOGIN_PASSWORD_MIN } from '@/shared/security/loginPassword';
import type { LoginType } from '@/shared/security/rememberedAccounts';

interface Login {
  loginType: LoginType;
  accountValue: string;
  password: string;
}

function accountError({ loginType, accountValue }: Login): string | undefined {
  if (loginType === 'phone') {
    return accountValue ? undefined : i18n.t('login:errors.phoneRequired');
  }
  if (!accountValue) return i18n.t('login:errors.emailRequired');
  return isEmailAddress(accountValue) ? undefined : i18n.t('login:errors.emailInvalid');
}

/** Old passwords may break the rules for new ones; only what can be none is refused. */
export const checkLogin = (login: Login): FieldErrors<keyof Login> => ({
  accountValue: accountError(login),
  password:
    login.password.trim().length < LOGIN_PASSWORD_MIN
      ? i18n.t('login:errors.passWordError')
      : undefined,
});
