/*
 * Sends a code to the member's stored number and submits it with its last digit. The number is
 * read from the store and cannot be edited here, so `VerificationSection` offers the link for a
 * code and `PhoneCode` gets no `onSendCode`.
 */
import { useTranslation } from 'react-i18next';

import { refreshSecurityConfig } from '@/components/dialogs/securityAlert/reminder';
import { VerificationSection } from '@/components/widgets/VerificationSection';
import { verificationPhone } from '@/core/api/securityApi';
import { leftToRight } from '@/core/format/leftToRight';
import { ChangeSheet, type VerifiedSheetProps } from '@/shared/security/ChangeSheet';
import { useAppSelector } from '@/store/hooks';
import { forceUpdateUserInfo } from '@/store/session';
import { selectUserInfo } from '@/store/slice/AuthSlice';

import { PhoneCode } from './PhoneCode';
import { sendPhoneCode } from './sendPhoneCode';

/** Confirms the number on file by a code that goes there. */
export function VerifyPhone(sheet: Omit<VerifiedSheetProps, 'passage_key'>) {
  const { t } = useTranslation('securityCenter');
  const member = useAppSelector(selectUserInfo);
  // With no member in the store both parts become empty strings. `phone_text` is for display,
  // while requests use these two.
  const number = { phone: member?.phone ?? '', d_code: member?.d_code ?? '' };
  return (
    <ChangeSheet
      {...sheet}
      title={t('verifyPhone.sheetTitle')}
      hasBanLine={false}
      keyboardVerticalOffset={30}
    >
      <VerificationSection
        iconName="mail"
        title={t('verifyPhone.currentPhoneVerify')}
        description={member?.phone_text && leftToRight(member.phone_text)}
        onSendCode={() => sendPhoneCode(number)}
      />
      <PhoneCode
        sentBy="lastDigit"
        accept={async (phone_code) => {
          await verificationPhone({ ...number, phone_code });
          // Reached only when the code was accepted; a refusal throws above. Neither refresh is
          // awaited, so the form finishes without them.
          void forceUpdateUserInfo();
          void refreshSecurityConfig();
        }}
        onClose={sheet.onClose}
      />
    </ChangeSheet>
  );
}
