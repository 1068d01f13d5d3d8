import { useTranslation } from 'react-i18next';

import { useIsHere } from '@/components/hooks/useIsHere';
import { getKycLink } from '@/core/api/identityApi';
import { useLatest } from '@/core/hooks/useLatest';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { failureMessage, isLoginExpired } from '@/core/http/envelope';
import { Toast } from '@/core/toast';

import { extractKycH5Url, type KycTab } from './steps';

/** Gets the address of the outside page for the step in front and opens it. One at a time. */
export function useOutsideVerification(
  tab: KycTab | undefined,
  open: (url: string, formType: string) => Promise<void>,
) {
  const { t } = useTranslation('kyc');
  const isHere = useIsHere();
  const frontRef = useLatest(tab?.id);
  const [isOpening, setOpening, isOpeningNow] = useSyncedState(false);

  async function verify(): Promise<void> {
    if (isOpeningNow.current || !tab?.isOutside) return;
    const { id, kycId, formType, form_type } = tab;
    if (!kycId) return Toast.error(t('archive.saveError'));
    setOpening(true);
    try {
      const request = { kyc_id: kycId, form_type };
      const { data, message } = await getKycLink(request, { showToast: false });
      const url = extractKycH5Url(data);
      if (!url) Toast.error(message || t('archive.saveError'));
      else if (isHere.current && frontRef.current === id) await open(url, formType);
    } catch (failure) {
      if (!isLoginExpired(failure)) Toast.error(failureMessage(failure) ?? t('archive.saveError'));
    } finally {
      setOpening(false);
    }
  }

  return { isOpening, verify };
}
