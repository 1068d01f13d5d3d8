import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { CodeInput } from '@/components/forms/CodeInput';
import type { FieldError } from '@/components/forms/useFieldErrors';
import { useSendCode } from '@/components/hooks/useSendCode';
import { useLoaded } from '@/components/lists/useLoaded';
import { Icon } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';
import { ErrorMessage } from '@/components/widgets/ErrorMessage';
import { getMemberCode, getUserInfo } from '@/core/api/memberApi';
import { tellRefusal } from '@/core/http/client';
import { Toast } from '@/core/toast';

import { maskEmail } from './maskEmail';

const RESEND_SECONDS = 60;

interface EmailCodeBlockProps {
  /** What the server's code is to confirm. */
  codeType: number;
  /** Hears of all six digits. */
  onCode: (code: string) => void;
  error?: FieldError;
}

/** Sends a code to the member's e-mail address and takes it in. */
export function EmailCodeBlock({ codeType, onCode, error }: EmailCodeBlockProps) {
  const { t } = useTranslation('accountManage');
  const member = useLoaded([], () => getUserInfo()).data;
  const { secondsLeft, isReady, send } = useSendCode(async () => {
    try {
      const { message } = await getMemberCode({ type: codeType });
      if (message) Toast.success(message);
      return RESEND_SECONDS;
    } catch (failure) {
      tellRefusal(failure);
      return 0;
    }
  });
  return (
    <View className="mb-5 gap-4">
      <View className="flex-row items-center gap-3 rounded-lg bg-background-50 p-3">
        <Icon name="mail" className="text-text-900" />
        <View className="flex-1 gap-0.5">
          <Text className="text-sm text-text-900">{t('currentEmailVerify')}</Text>
          <Text numberOfLines={1} className="text-xs text-text-700">
            {maskEmail(member?.email ?? '')}
          </Text>
        </View>
        <Button
          // Of one size, or what stands below would jump when the countdown takes the text's place.
          className="h-auto min-h-10 w-[40%] px-2 py-1"
          hitSlop={6}
          disabled={!isReady}
          onPress={send}
        >
          <ButtonText numberOfLines={2} className="text-center text-xs">
            {secondsLeft > 0 ? t('resendCountdown', { sec: secondsLeft }) : t('sendCode')}
          </ButtonText>
        </Button>
      </View>
      <View>
        <CodeInput onCodeComplete={onCode} />
        <ErrorMessage error={error?.text} />
      </View>
    </View>
  );
}
