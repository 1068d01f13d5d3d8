import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';
import { dial } from '@/platform/dialler';

/** Dials a number as it is written, or only its digits where the phone does not take the rest. */
export async function makePhoneCall(number = ''): Promise<void> {
  const written = number.replace(/\s/g, '');
  const digits = written.replace(/[^+\d]/g, '');
  try {
    await dial(written).catch((refusal: unknown) => {
      if (!digits) throw refusal;
      return dial(digits);
    });
  } catch {
    Toast.error(i18n.t('customerService:callNotSupported'));
  }
}
