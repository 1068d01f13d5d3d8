import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { refreshSecurityConfig } from '@/components/dialogs/securityAlert/reminder';
import type { Id } from '@/core/api/shapes';
import { Toast } from '@/core/toast';
import { tellFailure } from '@/shared/changes/tellFailure';
import { useSubmission } from '@/shared/changes/useSubmission';

import { sendSignature } from './sendSignature';

/** The member's signature under an agreement, and their consent to it. */
export function useSigning(uuid: Id) {
  const { t } = useTranslation('contractAgreement', { keyPrefix: 'details' });
  const [signature, setSignature] = useState('');
  const [hasAgreed, setAgreed] = useState(false);
  const { isBusy, submit } = useSubmission();

  function sign(): void {
    if (!signature) return Toast.error(t('toastSignFirst'));
    if (!hasAgreed) return Toast.error(t('toastAgreeFirst'));
    submit({
      async send() {
        await sendSignature({ uuid, signBase64: signature });
        // The home tab asks for signatures by this record, and comes next.
        void refreshSecurityConfig();
        return t('signSuccess');
      },
      onFailure: (failure) =>
        tellFailure(
          // Said of every refusal, whatever the server's reason.
          { ...(failure as object), message: t('signFailed') },
          { unanswered: t('noAnswer') },
        ),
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
