import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { boxClass, Field, TextBox } from '@/components/forms/Field';
import { PasswordField } from '@/components/forms/PasswordField';
import type { PasswordInputRef } from '@/components/forms/PasswordInput';
import { PhoneInput } from '@/components/forms/PhoneInput';
import {
  SecurityVerification,
  type SecurityVerificationRef,
} from '@/components/security/SecurityVerification';
import { cn } from '@/components/ui/cn';
import { Checkbox } from '@/components/widgets/Checkbox';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { NextPress } from '@/platform/keyboard';

import { AccountDropdown } from './AccountDropdown';
import {
  AdminResetPasswordModal,
  type AdminResetPasswordModalRef,
} from './AdminResetPasswordModal';
import { AuthSegmentedControl } from './AuthSegmentedControl';
import { LinkText } from './LinkText';
import { fullNameOf, type SignInFlow, type SignInPrompts } from './signInFlow';
import { accountOf, useLoginForm } from './useLoginForm';

const LOGIN_TYPES = ['email', 'phone'] as const;

/** Signs in with an e-mail address or a phone number, and the password. */
export function PasswordLogin({ flow }: { flow: SignInFlow }) {
  const { t } = useTranslation('login');
  const { navigate } = useAppNavigation();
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
            form.set({ password: newPassword });
            resolve(newPassword);
          },
          onClose: () => resolve(null),
        }),
      ),
  };
  const { form, remembered, ...accounts } = useLoginForm((values) => {
    const entry = { account: accountOf(values), password: values.password, isRemembered };
    void flow.withPassword(entry, prompts);
  });
  const { loginType, country, password } = form.values;

  const { error, ...field } = form.field('accountValue');
  const accountField = {
    ...field,
    placeholder: t(`placeholders.${loginType}`),
    'aria-label': t(`labels.${loginType}`),
    onSubmitEditing: () => (password ? form.submit() : passwordField.current?.focus()),
    returnKeyType: 'next',
    submitBehavior: 'submit',
  } as const;
  const arrowRoom = remembered.length > 0 ? 'pe-11' : undefined;
  return (
    <>
      <AuthSegmentedControl
        values={[t('tabs.email'), t('tabs.phone')]}
        selectedIndex={LOGIN_TYPES.indexOf(loginType)}
        onChange={(index) => accounts.switchTo(LOGIN_TYPES[index] ?? 'email')}
      />
      <Field title={t(`labels.${loginType}`)} error={error}>
        <AccountDropdown
          accounts={remembered}
          onChoose={accounts.fill}
          onRemove={accounts.forget}
          onClear={accounts.forgetAll}
        >
          {loginType === 'email' ? (
            <TextBox
              {...accountField}
              error={error}
              boxClassName={arrowRoom}
              keyboardType="email-address"
              autoComplete="username"
            />
          ) : (
            <PhoneInput
              {...accountField}
              selectedCountry={country}
              onCountryChange={(country) => form.set({ country })}
              className={cn(boxClass(error), arrowRoom)}
            />
          )}
        </AccountDropdown>
      </Field>
      <PasswordField
        {...form.field('password')}
        ref={passwordField}
        title={t('labels.password')}
        onSubmitEditing={form.submit}
        returnKeyType="go"
        placeholder={t('placeholders.password')}
        // An earlier password may have letters of any script.
        keyboardType="default"
        replaceChinese={false}
      />

      <View className="mb-6 flex-row flex-wrap items-center justify-between gap-x-3">
        <LinkText onPress={() => navigate('forgetPassword')}>{t('labels.forgotPassword')}</LinkText>
        <View className="-me-2">
          <Checkbox checked={isRemembered} onPress={() => setRemembered(!isRemembered)}>
            <Text className="text-sm text-text-700">{t('labels.rememberAccount')}</Text>
          </Checkbox>
        </View>
      </View>
      <NextPress>
        <DebounceButton text={t('buttons.login')} onPress={form.submit} />
      </NextPress>

      <SecurityVerification ref={verification} />
      <AdminResetPasswordModal ref={adminReset} />
    </>
  );
}
