import { useTranslation } from 'react-i18next';

import { PasswordField } from '@/components/forms/PasswordField';
import { ProvenEmail } from '@/components/forms/ProvenEmail';
import { useForm } from '@/components/forms/useForm';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { getCode, resetPwd } from '@/core/api/memberApi';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { Toast } from '@/core/toast';
import { NextPress } from '@/platform/keyboard';
import { isEmailAddress } from '@/shared/security/emailAddress';
import { isLoginPasswordValid, LOGIN_PASSWORD_MAX } from '@/shared/security/loginPassword';

import { AuthPage } from './AuthPage';

const RESET_CODE = 2;

export default function ForgetPasswordScreen() {
  const { t } = useTranslation('forgetPassword');
  const { resetAndNavigate } = useAppNavigation();

  const emailError = (email: string) => {
    if (!email) return t('emailRequired');
    return isEmailAddress(email) ? undefined : t('emailInvalid');
  };
  const codeError = (code: string) => {
    if (!code) return t('codeRequired');
    return /^\d{6}$/.test(code) ? undefined : t('codeInvalid');
  };
  const form = useForm({
    initial: { email: '', code: '', password: '' },
    check: ({ email, code, password }) => ({
      email: emailError(email),
      code: codeError(code),
      password: isLoginPasswordValid(password) ? undefined : t('passwordRuleError'),
    }),
    async submit(values) {
      await resetPwd(values);
      Toast.success(t('resetSuccess'));
    },
    onDone: () => resetAndNavigate('login'),
  });

  return (
    <AuthPage title={t('title')}>
      <ProvenEmail
        form={form}
        texts={{
          email: t('email'),
          emailPlaceholder: t('emailPlaceholder'),
          code: t('code'),
          codePlaceholder: t('codePlaceholder'),
        }}
        checkEmail={emailError}
        sendCode={(email) => getCode({ email, type: RESET_CODE })}
      />
      <PasswordField
        {...form.field('password')}
        title={t('newPassword')}
        onSubmitEditing={form.submit}
        placeholder={t('newPasswordPlaceholder')}
        maxLength={LOGIN_PASSWORD_MAX}
        autoComplete="new-password"
      />
      <NextPress>
        <DebounceButton
          text={t('submit')}
          loading={form.isBusy}
          onPress={form.submit}
          className="mt-2"
        />
      </NextPress>
    </AuthPage>
  );
}
