import { useRef } from 'react';
import { useTranslation } from 'react-i18next';

import { CodeInput, type VerificationCodeInputRef } from '@/components/forms/CodeInput';
import { useForm } from '@/components/forms/useForm';
import { explainRefusedCode } from '@/components/security/explainRefusedCode';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { changeFundPassword } from '@/core/api/securityApi';
import { isLoginExpired, isUnanswered } from '@/core/http/envelope';
import { hasFundPassword } from '@/core/memberStatus';
import { tellFailure } from '@/shared/changes/tellFailure';
import { memberShows, useSettling } from '@/shared/changes/useSettling';
import { ChangeSheet, type VerifiedSheetProps } from '@/shared/security/ChangeSheet';
import { passageHeaders } from '@/shared/security/passageHeaders';
import { saveMember } from '@/shared/security/saveMember';
import { useAppSelector } from '@/store/hooks';
import { selectUserInfo } from '@/store/slice/AuthSlice';

const DIGITS = 6;

/** Sets or changes the six digits that money-moving actions ask for. */
export function ChangeFundPassword(sheet: VerifiedSheetProps) {
  const { t } = useTranslation('securityCenter');
  return (
    <ChangeSheet {...sheet} title={t('changeFundPassword.changeFundPasswordTitle')}>
      <Content {...sheet} />
    </ChangeSheet>
  );
}

function Content({ onClose, passage_key }: VerifiedSheetProps) {
  const { t } = useTranslation(['securityCenter', 'withdraw']);
  const input = useRef<VerificationCodeInputRef>(null);
  const hadOne = hasFundPassword(useAppSelector(selectUserInfo));
  const settle = useSettling();
  const { values, set, isBusy, submit } = useForm({
    initial: { password: '' },
    submit: (body) =>
      saveMember(
        settle(
          changeFundPassword(body, passageHeaders('update_fund_pwd', passage_key)),
          // The record only tells that there is one.
          memberShows((member) => !hadOne && hasFundPassword(member)),
        ),
      ),
    onDone: onClose,
    onFailure(failure) {
      if (isLoginExpired(failure) || isUnanswered(failure)) {
        // Whether or not it was saved, the next try takes another verification.
        onClose();
        return tellFailure(failure, {
          about: [t('changeFundPassword.changeFundPasswordTitle')],
          unanswered: t('common.noAnswer'),
        });
      }
      const refusal = t('changeFundPassword.enterCorrectFundPassword');
      explainRefusedCode(input.current, failure, refusal);
    },
  });

  function confirm(): void {
    if (values.password.length === DIGITS) submit();
    else input.current?.setError(t('withdraw:withdraw.messages.enterPassword'));
  }

  return (
    <>
      <CodeInput
        ref={input}
        title={t('changeFundPassword.newFundPassword')}
        isSendCode={false}
        maskValue
        onCodeChange={(password) => set({ password })}
      />
      <DebounceButton
        text={t('changeFundPassword.confirmChange')}
        debounceDelay={500}
        loading={isBusy}
        onPress={confirm}
      />
    </>
  );
}
