import { useTranslation } from 'react-i18next';

import { PasswordField } from '@/components/forms/PasswordField';
import { useForm } from '@/components/forms/useForm';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { changeLoginPassword } from '@/core/api/securityApi';
import { failureMessage, isLoginExpired, isUnanswered } from '@/core/http/envelope';
import { getToastMessages } from '@/core/texts';
import { tellFailure } from '@/shared/changes/tellFailure';
import { ChangeSheet, type VerifiedSheetProps } from '@/shared/security/ChangeSheet';
import {
  isLoginPasswordValid,
  LOGIN_PASSWORD_MAX,
  loginPasswordRules,
} from '@/shared/security/loginPassword';
import { passageHeaders } from '@/shared/security/passageHeaders';
import { saveMember } from '@/shared/security/saveMember';
import { logout } from '@/store/logout';

/** Gives the member a new login password, with which they sign in again. */
export function ChangePassword(sheet: VerifiedSheetProps) {
  const { t } = useTranslation('securityCenter');
  return (
    <ChangeSheet {...sheet} title={t('changePassword.changePasswordTitle')}>
      <Content {...sheet} />
    </ChangeSheet>
  );
}

function Content({ onClose, passage_key }: VerifiedSheetProps) {
  const { t } = useTranslation('securityCenter');

  async function leave(): Promise<void> {
    onClose();
    await logout();
  }

  const { values, field, isBusy, submit, showError } = useForm({
    initial: { password: '' },
    submit: (body) =>
      saveMember(changeLoginPassword(body, passageHeaders('new_update_pwd', passage_key)), leave),
    onFailure(failure) {
      if (isLoginExpired(failure) || isUnanswered(failure)) {
        // Whether or not it was saved, the next try takes another verification.
        onClose();
        return tellFailure(failure, {
          about: [t('changePassword.changePasswordTitle')],
          unanswered: t('common.noAnswer'),
        });
      }
      showError('password', failureMessage(failure) ?? getToastMessages().SYSTEM_BUSY);
    },
  });
  const isValid = isLoginPasswordValid(values.password);
  return (
    <>
      <PasswordField
        {...field('password')}
        fieldClassName="mb-0"
        title={t('changePassword.newLoginPassword')}
        placeholder={t('changePassword.enterPassword')}
        maxLength={LOGIN_PASSWORD_MAX}
        customRules={loginPasswordRules}
        showRules
        showValidation
        onSubmitEditing={isValid ? submit : undefined}
      />
      <DebounceButton
        text={t('changePassword.confirmChange')}
        debounceDelay={500}
        disabled={!isValid}
        loading={isBusy}
        onPress={submit}
      />
    </>
  );
}
