import { getChangePhoneCode, type PassageHeaders, type PhoneNumber } from '@/core/api/securityApi';
import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';

/** Rejects when no code was sent. */
export async function sendPhoneCode(number: PhoneNumber, headers?: PassageHeaders): Promise<void> {
  await getChangePhoneCode(number, headers);
  Toast.success(i18n.t('securityCenter:securityVerification.sendSuccess'));
}
