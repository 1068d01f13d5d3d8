import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { CodeInput, type VerificationCodeInputRef } from '@/components/forms/CodeInput';
import { useForm } from '@/components/forms/useForm';
import { explainRefusedCode } from '@/components/security/explainRefusedCode';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { hideLoading, showLoading } from '@/core/events';
import { isLoginExpired } from '@/core/http/envelope';
import { Toast } from '@/core/toast';

const LENGTH = 6;

interface PhoneCodeProps {
  /** What sends the code to the server: its last digit, or the button. */
  sentBy: 'lastDigit' | 'button';
  /** Has the server take the code. */
  accept: (phone_code: string) => Promise<unknown>;
  /** False keeps everything here; the member is told why. */
  isReady?: () => boolean;
  /** Asks for a code, where the owner has no link for that. */
  onSendCode?: () => unknown;
  onClose: () => void;
}

/** The code that came to a phone, and the button that ends the sheet once the code was right. */
export function PhoneCode({
  sentBy,
  accept,
  isReady = () => true,
  onSendCode,
  onClose,
}: PhoneCodeProps) {
  const { t } = useTranslation('securityCenter');
  const input = useRef<VerificationCodeInputRef>(null);
  const [isAccepted, setAccepted] = useState(false);

  function end(): void {
    Toast.success(t('common.updateSuccess'));
    onClose();
  }

  const { values, set, isBusy, submit } = useForm({
    initial: { code: '' },
    submit({ code }) {
      // Nothing may change under a code that is being checked.
      showLoading();
      return accept(code).finally(hideLoading);
    },
    onDone() {
      input.current?.setSuccess(true);
      setAccepted(true);
      if (sentBy === 'button') end();
    },
    onFailure(failure) {
      if (isLoginExpired(failure)) onClose();
      else explainRefusedCode(input.current, failure, t('updatePhone.codeError'));
    },
  });

  function confirm(): void {
    if (!isReady()) return;
    if (isAccepted) end();
    else if (sentBy === 'button' && values.code.length === LENGTH) submit();
    else input.current?.setError(t('updatePhone.enterCorrectCode'));
  }

  return (
    <>
      <CodeInput
        ref={input}
        title={t('common.verificationCode')}
        isSendCode={onSendCode !== undefined}
        onSendCode={onSendCode}
        onCodeChange={(code) => set({ code })}
        onCodeComplete={sentBy === 'lastDigit' ? () => isReady() && submit() : undefined}
      />
      <DebounceButton text={t('common.confirmBind')} loading={isBusy} onPress={confirm} />
    </>
  );
}
