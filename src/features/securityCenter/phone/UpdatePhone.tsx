/*
 * Runs `PhoneForm` under a passage that was verified beforehand. The headers made from its key go
 * with both the request for a code and the change itself, and the last digit of the code submits
 * it.
 */
import { useTranslation } from 'react-i18next';

import { changePhone } from '@/core/api/securityApi';
import { ChangeSheet, type VerifiedSheetProps } from '@/shared/security/ChangeSheet';
import { passageHeaders } from '@/shared/security/passageHeaders';
import { forceUpdateUserInfo } from '@/store/session';

import { PhoneForm } from './PhoneForm';

interface UpdatePhoneProps extends VerifiedSheetProps {
  /** The dial code of the number on file, without "+". */
  defaultTel?: string;
}

/** Puts another number in place of the one on file. */
export function UpdatePhone({ passage_key, defaultTel, ...sheet }: UpdatePhoneProps) {
  const { t } = useTranslation('securityCenter');
  const headers = passageHeaders('update_phone', passage_key);
  return (
    <ChangeSheet {...sheet} title={t('updatePhone.title')} keyboardVerticalOffset={30}>
      <PhoneForm
        title={t('updatePhone.newPhone')}
        placeholder={t('updatePhone.enterPhone')}
        defaultTel={defaultTel}
        headers={headers}
        sentBy="lastDigit"
        accept={async (proof) => {
          await changePhone(proof, headers);
          // Not awaited: the code is right once `changePhone` has succeeded, and the reload must
          // not hold that up.
          void forceUpdateUserInfo();
        }}
        onClose={sheet.onClose}
      />
    </ChangeSheet>
  );
}
