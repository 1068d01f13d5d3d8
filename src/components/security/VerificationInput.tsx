/*
 * Takes the proof for one condition and sends it to the verification store under its step and
 * type. A passkey gets a row with a button, while the other types get a code input, with a row
 * above it for a code that is sent to an address. The outcome of a code is shown on the input
 * through its ref, whereas a passed passkey is read from the store's state.
 */
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { CodeInput, type VerificationCodeInputRef } from '@/components/forms/CodeInput';
import { Icon } from '@/components/theme/Icon';
import { VerificationSection } from '@/components/widgets/VerificationSection';
import type { VerificationType } from '@/core/api/securityApi';
import { useThrottle } from '@/core/hooks/useThrottle';
import { inputKey } from '@/core/security/policy';
import type { Verification } from '@/store/security/verification';
import type { VerificationState } from '@/store/security/verificationState';

import { explainRefusedCode } from './explainRefusedCode';
import { addressOf, VERIFICATION_TEXTS } from './verificationTexts';

interface VerificationInputProps {
  verification: Verification;
  state: VerificationState;
  /**
   * Goes with the type in each submission and in the key of what has passed, so the same type in
   * two steps counts separately.
   */
  step: number;
  type: VerificationType;
  /** One of several ways: it has a title in place of the row that describes it. */
  isOption?: boolean;
}

/** Where the member passes one condition: by a code, or with a passkey. */
export function VerificationInput({
  verification,
  state,
  step,
  type,
  isOption = false,
}: VerificationInputProps) {
  const { t } = useTranslation('securityCenter');
  const input = useRef<VerificationCodeInputRef>(null);
  const texts = VERIFICATION_TEXTS[type];
  // Codes by email or SMS have to be requested first. An authenticator app makes its own, so it
  // gets no row for sending.
  const isSent = type === 'email_validate' || type === 'sms_validate';
  const sendCode = () => verification.sendCode(type);

  // A true result marks the input as passed, a false one leaves it as it is, and a failure is
  // explained under it. The input may be gone once the answer arrives, hence the optional access.
  async function check(code: string) {
    try {
      if (await verification.submitCode(step, type, code)) input.current?.setSuccess(true);
    } catch (failure) {
      explainRefusedCode(input.current, failure, t('securityVerification.messages.codeError'));
    }
  }

  if (type === 'biometric_validate') {
    const isPassed = state.passed.includes(inputKey(step, type));
    return <PasskeyRow isPassed={isPassed} onPress={() => void verification.submitPasskey(step)} />;
  }
  // An email code outside a list of options has the row, so the input's own title is empty; as an
  // option it loses the row and gets the title. The row shows the address, or the general
  // description where addressOf gives an empty text, which is why "||" is used and not "??".
  return (
    <View className="gap-3">
      {isSent && !isOption && (
        <VerificationSection
          iconName={texts.icon}
          title={t(texts.label)}
          description={addressOf(type, state.factors) || t(texts.description)}
          onSendCode={sendCode}
        />
      )}
      <CodeInput
        ref={input}
        title={isSent && !isOption ? '' : t(texts.inputTitle)}
        isSendCode={isSent}
        onSendCode={sendCode}
        onCodeComplete={check}
      />
    </View>
  );
}

/**
 * A component of its own, so that its throttle hook runs only where a passkey is asked for. Once
 * passed, the button gives way to a check icon and cannot be pressed again.
 */
function PasskeyRow({ isPassed, onPress }: { isPassed: boolean; onPress: () => void }) {
  const { t } = useTranslation('securityCenter');
  const press = useThrottle(onPress);
  const { icon, label, description } = VERIFICATION_TEXTS.biometric_validate;
  return (
    <VerificationSection
      iconName={icon}
      title={t(label)}
      description={t(description)}
      rightSlot={
        isPassed ? (
          <Icon name="gou" size={20} className="text-success-500" />
        ) : (
          <Pressable role="button" hitSlop={16} onPress={() => press()} className="px-1">
            <Text className="text-xs text-info-500">
              {t('securityVerification.buttons.authenticateNow')}
            </Text>
          </Pressable>
        )
      }
    />
  );
}
