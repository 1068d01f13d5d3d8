import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { refreshSecurityConfig } from '@/components/dialogs/securityAlert/reminder';
import { getAgreements, signAgreement } from '@/core/api/agreementApi';
import type { Id } from '@/core/api/shapes';
import { Toast } from '@/core/toast';
import { useSubmission } from '@/shared/changes/useSubmission';

import { SIGNED } from './agreement';

/** More than members sign, so that one page tells. */
const PAGE_SIZE = 100;

async function isSigned(uuid: Id): Promise<boolean> {
  const { data } = await getAgreements({ page: 1, page_size: PAGE_SIZE, status: String(SIGNED) });
  return data.list.some((agreement) => agreement.uuid === uuid);
}

/** The member's signature under an agreement, and their consent to it. */
export function useSigning(uuid: Id) {
  const { t } = useTranslation('contractAgreement', { keyPrefix: 'details' });
  const [signature, setSignature] = useState('');
  const [hasAgreed, setAgreed] = useState(false);
  const { isBusy, send } = useSubmission('signature', { subject: uuid });

  function sign(): void {
    if (!signature) return Toast.error(t('toastSignFirst'));
    if (!hasAgreed) return Toast.error(t('toastAgreeFirst'));
    void send(uuid, {
      about: [t('confirmSign')],
      send: () => signAgreement({ uuid, signBase64: signature }),
      isMade: () => isSigned(uuid),
      doneText: t('signSuccess'),
      // Said of every refusal, whatever the server's reason.
      reason: t('signFailed'),
      unanswered: t('noAnswer'),
      // The home tab asks for signatures by this record, and comes next.
      onDone: () => void refreshSecurityConfig(),
    });
  }

  return {
    signature,
    setSignature,
    hasAgreed,
    toggleConsent: () => setAgreed(!hasAgreed),
    isBusy,
    sign,
  };
}
