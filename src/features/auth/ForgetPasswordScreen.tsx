import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { boxClass, Field } from '@/components/forms/Field';
import { PasswordInput } from '@/components/forms/PasswordInput';
import { ProvenEmail } from '@/components/forms/ProvenEmail';
import { useFieldErrors } from '@/components/forms/useFieldErrors';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { getCode, resetPwd } from '@/core/api/memberApi';
import { getCurrentRouteName } from '@/core/navigation/navigationRef';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { Toast } from '@/core/toast';
import { isEmailAddress } from '@/shared/security/emailAddress';
import { isLoginPasswordValid, LOGIN_PASSWORD_MAX } from '@/shared/security/loginPassword';

import { AuthPage } from './AuthPage';

const RESET_CODE = 2;

export default function ForgetPasswordScreen() {
  const { t } = useTranslation('forgetPassword');
  const { resetAndNavigate } = useAppNavigation();
  const [form, setForm] = useState({ email: '', code: '', password: '' });
  const [isBusy, setBusy] = useState(false);
  const { errors, check, show } = useFieldErrors<keyof typeof form>();
  const change = (part: Partial<typeof form>) => setForm((form) => ({ ...form, ...part }));

  const emailError = (email: string) => {
    if (!email) return t('emailRequired');
    return isEmailAddress(email) ? undefined : t('emailInvalid');
  };
  const codeError = (code: string) => {
    if (!code) return t('codeRequired');
    return /^\d{6}$/.test(code) ? undefined : t('codeInvalid');
  };

  async function submit() {
    const isValid = check({
      email: emailError(form.email),
      code: codeError(form.code),
      password: isLoginPasswordValid(form.password) ? undefined : t('passwordRuleError'),
    });
    if (!isValid || isBusy) return;
    setBusy(true);
    try {
      await resetPwd(form);
      Toast.success(t('resetSuccess'));
      // Whoever has left meanwhile stays where they are.
      if (getCurrentRouteName() === 'forgetPassword') resetAndNavigate('login');
    } catch {
      // The request layer has told why.
    }
    setBusy(false);
  }

  return (
    <AuthPage title={t('title')}>
      <ProvenEmail
        texts={{
          email: t('email'),
          emailPlaceholder: t('emailPlaceholder'),
          code: t('code'),
          codePlaceholder: t('codePlaceholder'),
        }}
        values={form}
        onChange={change}
        errors={errors}
        showError={show}
        checkEmail={emailError}
        sendCode={(email) => getCode({ email, type: RESET_CODE })}
      />
      <Field title={t('newPassword')} error={errors.password}>
        <PasswordInput
          aria-label={t('newPassword')}
          value={form.password}
          onChangeText={(password) => change({ password })}
          onFocus={() => show('password')}
          onSubmitEditing={() => void submit()}
          placeholder={t('newPasswordPlaceholder')}
          maxLength={LOGIN_PASSWORD_MAX}
          autoComplete="new-password"
          className={boxClass(errors.password)}
        />
      </Field>
      <DebounceButton
        text={t('submit')}
        loading={isBusy}
        onPress={() => void submit()}
        className="mt-2"
      />
    </AuthPage>
  );
}
