import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { PasswordField } from '@/components/forms/PasswordField';
import { useForm } from '@/components/forms/useForm';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Icon } from '@/components/theme/Icon';
import { Button, ButtonSpinner, ButtonText } from '@/components/ui/Button';
import { setAdminResetPassword } from '@/core/api/memberApi';
import { failureMessage, isUnanswered } from '@/core/http/envelope';
import { Toast } from '@/core/toast';
import {
  adminResetPasswordRules,
  isLoginPasswordValid,
  LOGIN_PASSWORD_MAX,
} from '@/shared/security/loginPassword';

interface AdminResetPasswordFormProps {
  resetToken: string;
  onSuccess: (newPassword: string) => void;
  onClose: () => void;
}

export function AdminResetPasswordForm({
  resetToken,
  onSuccess,
  onClose,
}: AdminResetPasswordFormProps) {
  const { t } = useTranslation('login', { keyPrefix: 'adminResetPasswordModal' });
  /** The password of a try whose answer was lost. */
  const lostPassword = useRef<string>(undefined);
  const form = useForm({
    initial: { password: '', confirmation: '' },
    check: ({ password, confirmation }) => ({
      confirmation: confirmation === password ? undefined : t('errors.passwordMismatch'),
    }),
    async submit({ password, confirmation }) {
      let chosen = password;
      try {
        await setAdminResetPassword({
          reset_token: resetToken,
          password,
          password_confirmation: confirmation,
        });
      } catch (failure) {
        const isLost = isUnanswered(failure);
        if (isLost) lostPassword.current = password;
        if (isLost || lostPassword.current === undefined) throw failure;
        // The token lets one change through, which the lost one must have been. The sign-in will tell.
        chosen = lostPassword.current;
      }
      // It holds from now on, whether or not the member has waited.
      onSuccess(chosen);
    },
    onFailure: (failure) => Toast.error(failureMessage(failure) ?? t('errors.submitFailed')),
  });

  const submit = () => {
    if (isLoginPasswordValid(form.values.password)) form.submit();
    // The rules under the first field say what is missing.
    else form.showError('confirmation');
  };

  function cancel() {
    Toast.warning(t('cancelToast'));
    onClose();
  }

  return (
    <SheetScrollView contentContainerClassName="px-4 pb-3">
      <View className="flex-row items-center justify-between">
        <Text role="heading" className="shrink text-lg font-semibold text-text-900">
          {t('title')}
        </Text>
        <Pressable
          role="button"
          aria-label={t('buttons.cancel')}
          onPress={onClose}
          className="-me-3 size-11 items-center justify-center active:opacity-70"
        >
          <Icon name="cha" size={16} className="text-text-500" />
        </Pressable>
      </View>

      <View className="mt-2 flex-row items-center gap-2 rounded-lg bg-background-warning p-3">
        <Icon name="tan" size={16} className="text-warning-500" />
        <Text className="shrink text-xs text-text-900">{t('securityBanner')}</Text>
      </View>
      <Text className="mt-4 text-sm font-medium text-text-900">{t('infoTitle')}</Text>
      <Text className="mt-1 mb-5 text-xs leading-5 text-text-500">{t('infoContent')}</Text>

      <PasswordField
        {...form.field('password')}
        title={t('labels.newPassword')}
        placeholder={t('placeholders.newPassword')}
        maxLength={LOGIN_PASSWORD_MAX}
        showRules
        showValidation
        crossesWhileEmpty
        customRules={adminResetPasswordRules}
        replaceChinese={false}
      />
      <PasswordField
        {...form.field('confirmation')}
        title={t('labels.confirmPassword')}
        onSubmitEditing={submit}
        placeholder={t('placeholders.confirmPassword')}
        maxLength={LOGIN_PASSWORD_MAX}
        autoComplete="new-password"
        replaceChinese={false}
      />

      <View className="flex-row gap-3">
        <Button variant="outline" disabled={form.isBusy} onPress={cancel} className="h-12 flex-1">
          <ButtonText>{t('buttons.cancel')}</ButtonText>
        </Button>
        <Button disabled={form.isBusy} onPress={submit} className="h-12 flex-[1.35]">
          {form.isBusy && <ButtonSpinner />}
          <ButtonText adjustsFontSizeToFit minimumFontScale={0.85}>
            {t('buttons.confirm')}
          </ButtonText>
        </Button>
      </View>
    </SheetScrollView>
  );
}
