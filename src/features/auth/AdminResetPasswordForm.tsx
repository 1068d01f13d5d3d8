import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';
import type Animated from 'react-native-reanimated';

import { boxClass, Field } from '@/components/forms/Field';
import { PasswordInput } from '@/components/forms/PasswordInput';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Icon } from '@/components/theme/Icon';
import { Button, ButtonSpinner, ButtonText } from '@/components/ui/Button';
import { setAdminResetPassword } from '@/core/api/memberApi';
import { failureMessage } from '@/core/http/envelope';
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

/** Kept free above the focused field. */
const SPACE = 16;

export function AdminResetPasswordForm({
  resetToken,
  onSuccess,
  onClose,
}: AdminResetPasswordFormProps) {
  const { t } = useTranslation('login', { keyPrefix: 'adminResetPasswordModal' });
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const [isMismatch, setMismatch] = useState(false);
  const [isSubmitting, setSubmitting] = useState(false);

  const scroll = useRef<Animated.ScrollView>(null);
  const tops = useRef({ password: 0, confirmation: 0 });
  const focused = useRef<keyof typeof tops.current>(undefined);
  /** The keyboard leaves room for little more than the focused field. */
  const reveal = () => {
    const top = focused.current && tops.current[focused.current];
    if (top) scroll.current?.scrollTo({ y: Math.max(0, top - SPACE) });
  };

  async function submit() {
    setMismatch(false);
    if (isSubmitting || !isLoginPasswordValid(password)) return;
    if (confirmation !== password) return setMismatch(true);
    setSubmitting(true);
    try {
      await setAdminResetPassword({
        reset_token: resetToken,
        password,
        password_confirmation: confirmation,
      });
      onSuccess(password);
    } catch (failure) {
      Toast.error(failureMessage(failure) ?? t('errors.submitFailed'));
      setSubmitting(false);
    }
  }

  function cancel() {
    Toast.warning(t('cancelToast'));
    onClose();
  }

  const mismatch = isMismatch ? { text: t('errors.passwordMismatch') } : undefined;
  return (
    <SheetScrollView ref={scroll} onLayout={reveal} contentContainerClassName="px-4 pb-3">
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

      <View onLayout={({ nativeEvent }) => (tops.current.password = nativeEvent.layout.y)}>
        <Field title={t('labels.newPassword')}>
          <PasswordInput
            aria-label={t('labels.newPassword')}
            value={password}
            onChangeText={setPassword}
            onFocus={() => {
              focused.current = 'password';
              reveal();
            }}
            placeholder={t('placeholders.newPassword')}
            maxLength={LOGIN_PASSWORD_MAX}
            showRules
            showValidation
            customRules={adminResetPasswordRules}
            replaceChinese={false}
            className={boxClass()}
          />
        </Field>
      </View>
      <View onLayout={({ nativeEvent }) => (tops.current.confirmation = nativeEvent.layout.y)}>
        <Field title={t('labels.confirmPassword')} error={mismatch}>
          <PasswordInput
            aria-label={t('labels.confirmPassword')}
            value={confirmation}
            onChangeText={(text) => {
              setConfirmation(text);
              setMismatch(false);
            }}
            onFocus={() => {
              focused.current = 'confirmation';
              reveal();
            }}
            onSubmitEditing={() => void submit()}
            placeholder={t('placeholders.confirmPassword')}
            maxLength={LOGIN_PASSWORD_MAX}
            autoComplete="new-password"
            replaceChinese={false}
            className={boxClass(mismatch)}
          />
        </Field>
      </View>

      <View className="flex-row gap-3">
        <Button variant="outline" disabled={isSubmitting} onPress={cancel} className="h-12 flex-1">
          <ButtonText>{t('buttons.cancel')}</ButtonText>
        </Button>
        <Button disabled={isSubmitting} onPress={() => void submit()} className="h-12 flex-[1.35]">
          {isSubmitting && <ButtonSpinner />}
          <ButtonText adjustsFontSizeToFit minimumFontScale={0.85}>
            {t('buttons.confirm')}
          </ButtonText>
        </Button>
      </View>
    </SheetScrollView>
  );
}
