import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { boxClass, Field, TextBox } from '@/components/forms/Field';
import { PasswordInput, type PasswordInputRef } from '@/components/forms/PasswordInput';
import { PhoneInput } from '@/components/forms/PhoneInput';
import {
  SecurityVerification,
  type SecurityVerificationRef,
} from '@/components/security/SecurityVerification';
import { cn } from '@/components/ui/cn';
import { Checkbox } from '@/components/widgets/Checkbox';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { AccountDropdown } from './AccountDropdown';
import {
  AdminResetPasswordModal,
  type AdminResetPasswordModalRef,
} from './AdminResetPasswordModal';
import { AuthSegmentedControl } from './AuthSegmentedControl';
import { LinkText } from './LinkText';
import { fullNameOf, type SignInFlow, type SignInPrompts } from './signInFlow';
import { useLoginForm } from './useLoginForm';

const LOGIN_TYPES = ['email', 'phone'] as const;

/** Signs in with an e-mail address or a phone number, and the password. */
export function PasswordLogin({ flow }: { flow: SignInFlow }) {
  const { t } = useTranslation('login');
  const { navigate } = useAppNavigation();
  const { account, password, remembered, errors, ...form } = useLoginForm();
  const [isRemembered, setRemembered] = useState(true);
  const passwordField = useRef<PasswordInputRef>(null);
  const verification = useRef<SecurityVerificationRef>(null);
  const adminReset = useRef<AdminResetPasswordModalRef>(null);

  const prompts: SignInPrompts = {
    verifyDevice: (loginData, account) =>
      new Promise((resolve) =>
        verification.current?.show({
          securityCode: loginData.security_code,
          loginData,
          onFlow: true,
          identifierId: fullNameOf(account),
          channel: account.loginType === 'email' ? '2' : '1',
          onSuccess: (passageKey) => resolve(passageKey ?? null),
          onClose: () => resolve(null),
        }),
      ),
    replacePassword: (resetToken) =>
      new Promise((resolve) =>
        adminReset.current?.show({
          resetToken,
          onSuccess(newPassword) {
            form.setPassword(newPassword);
            resolve(newPassword);
          },
          onClose: () => resolve(null),
        }),
      ),
  };
  const submit = () => {
    if (form.isValid()) void flow.withPassword({ account, password, isRemembered }, prompts);
  };

  const accountField = {
    value: account.accountValue,
    onChangeText: form.setAccountValue,
    onFocus: () => form.clearError('account'),
    placeholder: t(`placeholders.${account.loginType}`),
    'aria-label': t(`labels.${account.loginType}`),
    onSubmitEditing: () => (password ? submit() : passwordField.current?.focus()),
    returnKeyType: 'next',
    submitBehavior: 'submit',
  } as const;
  const arrowRoom = remembered.length > 0 ? 'pe-11' : undefined;
  return (
    <>
      <AuthSegmentedControl
        values={[t('tabs.email'), t('tabs.phone')]}
        selectedIndex={LOGIN_TYPES.indexOf(account.loginType)}
        onChange={(index) => form.switchTo(LOGIN_TYPES[index] ?? 'email')}
      />
      <Field title={t(`labels.${account.loginType}`)} error={errors.account}>
        <AccountDropdown
          accounts={remembered}
          onChoose={form.fill}
          onRemove={form.forget}
          onClear={form.forgetAll}
        >
          {account.loginType === 'email' ? (
            <TextBox
              {...accountField}
              error={errors.account}
              boxClassName={arrowRoom}
              keyboardType="email-address"
              autoComplete="username"
            />
          ) : (
            <PhoneInput
              {...accountField}
              selectedCountry={form.country}
              onCountryChange={form.setCountry}
              className={cn(boxClass(errors.account), arrowRoom)}
            />
          )}
        </AccountDropdown>
      </Field>
      <Field title={t('labels.password')} error={errors.password}>
        <PasswordInput
          ref={passwordField}
          aria-label={t('labels.password')}
          value={password}
          onChangeText={form.setPassword}
          onFocus={() => form.clearError('password')}
          onSubmitEditing={submit}
          returnKeyType="go"
          placeholder={t('placeholders.password')}
          replaceChinese={false}
          className={boxClass(errors.password)}
        />
      </Field>

      <View className="mb-6 flex-row flex-wrap items-center justify-between gap-x-3">
        <LinkText onPress={() => navigate('forgetPassword')}>{t('labels.forgotPassword')}</LinkText>
        <View className="-me-2">
          <Checkbox checked={isRemembered} onPress={() => setRemembered(!isRemembered)}>
            <Text className="text-sm text-text-700">{t('labels.rememberAccount')}</Text>
          </Checkbox>
        </View>
      </View>
      <DebounceButton text={t('buttons.login')} onPress={submit} />

      <SecurityVerification ref={verification} />
      <AdminResetPasswordModal ref={adminReset} />
    </>
  );
}
