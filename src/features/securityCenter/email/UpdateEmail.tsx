import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { CodeInput, type VerificationCodeInputRef } from '@/components/forms/CodeInput';
import { TextField } from '@/components/forms/Field';
import { useForm } from '@/components/forms/useForm';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { getChangeEditCode, getUpdateEmail } from '@/core/api/securityApi';
import { failureMessage, isLoginExpired } from '@/core/http/envelope';
import { pause } from '@/core/pause';
import { getToastMessages } from '@/core/texts';
import { Toast } from '@/core/toast';
import { memberShows, useSettling } from '@/shared/changes/useSettling';
import { ChangeSheet, type VerifiedSheetProps } from '@/shared/security/ChangeSheet';
import { isEmailAddress } from '@/shared/security/emailAddress';
import { passageHeaders } from '@/shared/security/passageHeaders';
import { changeRememberedEmail } from '@/shared/security/rememberedAccounts';
import { saveMember } from '@/shared/security/saveMember';
import { useAppSelector } from '@/store/hooks';
import { selectUserInfo } from '@/store/slice/AuthSlice';

const CODE_LENGTH = 6;
/** Milliseconds in which the member sees that the code was right. */
const LAST_LOOK = 500;

/** Gives the account a new address, to which a code goes first. */
export function UpdateEmail(sheet: VerifiedSheetProps) {
  const { t } = useTranslation('securityCenter');
  return (
    <ChangeSheet {...sheet} title={t('updateEmail.title')} hasBanLine={false}>
      <Content {...sheet} />
    </ChangeSheet>
  );
}

function Content({ onClose, passage_key }: VerifiedSheetProps) {
  const { t } = useTranslation('securityCenter');
  const input = useRef<VerificationCodeInputRef>(null);
  const headers = passageHeaders('update_email', passage_key);
  const member = useAppSelector(selectUserInfo);
  // Once the change is made, the member's record has the new one.
  const [oldEmail = ''] = useState(member?.email);

  function faultOf(email: string): string | undefined {
    if (!email.trim()) return t('updateEmail.enterEmail');
    return isEmailAddress(email) ? undefined : t('updateEmail.validEmail');
  }

  const settle = useSettling();
  const { values, set, field, isBusy, submit, showError } = useForm({
    initial: { email: '', code: '' },
    check: ({ email }) => ({ email: faultOf(email) }),
    async submit(body) {
      await saveMember(
        settle(
          getUpdateEmail(body, headers),
          memberShows(({ email }) => email === body.email),
        ),
      );
      await changeRememberedEmail(oldEmail, body.email).catch(() => {});
      input.current?.setSuccess(true);
      await pause(LAST_LOOK);
    },
    onDone: onClose,
    onFailure(failure) {
      if (isLoginExpired(failure)) onClose();
      else input.current?.setError(failureMessage(failure) ?? t('updateEmail.codeError'));
    },
  });

  /** False keeps the countdown from starting. */
  async function handleSendCode(): Promise<boolean> {
    const email = values.email.trim();
    const fault = faultOf(email);
    showError('email', fault);
    if (fault) return false;
    try {
      await getChangeEditCode({ email }, headers);
    } catch (failure) {
      showError('email', failureMessage(failure) ?? getToastMessages().SYSTEM_BUSY);
      return false;
    }
    Toast.success(t('securityVerification.sendSuccess'));
    return true;
  }

  function confirm(): void {
    if (faultOf(values.email) || values.code.length === CODE_LENGTH) submit();
    else input.current?.setError(t('updateEmail.enterCode'));
  }

  return (
    <>
      <TextField
        {...field('email')}
        fieldClassName="mb-0"
        title={t('updateEmail.newEmail')}
        placeholder={t('updateEmail.enterEmail')}
        keyboardType="email-address"
        autoComplete="email"
      />
      <CodeInput
        ref={input}
        title={t('common.verificationCode')}
        onSendCode={handleSendCode}
        onCodeChange={(code) => set({ code })}
      />
      <DebounceButton text={t('updateEmail.confirm')} loading={isBusy} onPress={confirm} />
    </>
  );
}
