import { useTranslation } from 'react-i18next';

import { verificationPhone } from '@/core/api/securityApi';
import { ChangeSheet } from '@/shared/security/ChangeSheet';

import { PhoneForm } from './PhoneForm';

interface ChangePhoneProps {
  isOpen: boolean;
  onClose: () => void;
}

/** Gives the account its first phone number. */
export function ChangePhone(sheet: ChangePhoneProps) {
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
