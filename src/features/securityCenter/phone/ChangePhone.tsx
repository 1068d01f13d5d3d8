/*
 * Wraps `PhoneForm` in a sheet without the ban line. No passage headers are given, so the code is
 * requested without them, and the code is sent to `verificationPhone` by the button and not by its
 * last digit.
 */
import { useTranslation } from 'react-i18next';

import { verificationPhone } from '@/core/api/securityApi';
import { ChangeSheet, type VerifiedSheetProps } from '@/shared/security/ChangeSheet';

import { PhoneForm } from './PhoneForm';

/** Gives the account its first phone number. */
export function ChangePhone(sheet: Omit<VerifiedSheetProps, 'passage_key'>) {
  const { t } = useTranslation('securityCenter');
  return (
    <ChangeSheet {...sheet} title={t('bindingPhone.bindPhoneTitle')} hasBanLine={false}>
      <PhoneForm
        title={t('bindingPhone.phone')}
        placeholder={t('bindingPhone.enterPhone')}
        sentBy="button"
        accept={verificationPhone}
        onClose={sheet.onClose}
      />
    </ChangeSheet>
  );
}
