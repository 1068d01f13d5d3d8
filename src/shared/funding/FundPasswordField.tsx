import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { useTranslation } from 'react-i18next';

import { CodeInput, type VerificationCodeInputRef } from '@/components/forms/CodeInput';
import { checkFundPassword } from '@/core/api/fundingApi';
import { formatSecondsToMMSS } from '@/core/format/duration';
import { useCountdown } from '@/core/hooks/useCountdown';
import { isLoginExpired } from '@/core/http/envelope';
import { Toast } from '@/core/toast';

import { lockSeconds, refusalText } from './fundPasswordRefusal';

export interface FundPasswordRef {
  /**
   * Asks the server whether the digits are right. Gives them if so, and locks the field; else the
   * field says why not. Digits that were changed meanwhile have not been checked.
   */
  check: () => Promise<string | undefined>;
  /** Shows what is wrong; an empty text only goes away. */
  setError: (message: string) => void;
  clear: () => void;
}

interface FundPasswordFieldProps {
  ref?: Ref<FundPasswordRef>;
  title?: string;
  onChange?: (password: string) => void;
  /** Called when all six digits are there; sheets that check them at once call `check` here. */
  onComplete?: (password: string) => void;
  onFocus?: () => void;
}

/** The six digits that movements of money need. A password that is locked says for how long. */
export function FundPasswordField({
  ref,
  title,
  onChange,
  onComplete,
  onFocus,
}: FundPasswordFieldProps) {
  const { t } = useTranslation('withdraw');
  const cells = useRef<VerificationCodeInputRef>(null);
  const showError = (message: string) => cells.current?.setError(message);
  const { secondsLeft, start: lockFor } = useCountdown(0, () => showError(''));

  useEffect(() => {
    if (!secondsLeft) return;
    const time = formatSecondsToMMSS(secondsLeft);
    cells.current?.setError(t('withdraw.messages.accountLocked', { time }));
  }, [secondsLeft, t]);

  useImperativeHandle(ref, () => ({
    async check() {
      const password = cells.current?.getValue() ?? '';
      const isSame = () => cells.current?.getValue() === password;
      lockFor(0);
      try {
        await checkFundPassword({ password });
        if (!isSame()) return undefined;
        cells.current?.setSuccess(true);
        return password;
      } catch (failure) {
        if (!isSame() || isLoginExpired(failure)) return undefined;
        const seconds = lockSeconds(failure);
        if (seconds) lockFor(seconds);
        else showError(refusalText(failure) ?? t('withdraw.messages.passwordError'));
        return undefined;
      }
    },
    setError: showError,
    clear() {
      lockFor(0);
      cells.current?.clearCode();
    },
  }));

  return (
    <CodeInput
      ref={cells}
      title={title}
      isSendCode={false}
      maskValue
      onCodeChange={onChange}
      onCodeComplete={onComplete}
      onFocus={() => {
        Toast.hide();
        lockFor(0);
        showError('');
        onFocus?.();
      }}
    />
  );
}
