import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';

import type { Refusal } from './useAccountOpening';

interface OpeningRefusedProps {
  refusal: Refusal | undefined;
  onClose: () => void;
  /** Leads to the form that completes the member's profile. */
  onImprove: () => void;
}

/** Says why the member can have no further account, and what would help. */
export function OpeningRefused({ refusal, onClose, onImprove }: OpeningRefusedProps) {
  const { t } = useTranslation('externalCreateAccount');
  if (refusal?.reason === 'limit') {
    return (
      <ActionsheetSuccess
        isOpen
        title={t('failTitleKyc')}
        label={refusal.message || t('failMsgKyc')}
        isShowCancelButton={false}
        rightButtonText={t('btnIKnow')}
        onConfirm={onClose}
      />
    );
  }
  return (
    <ActionsheetSuccess
      isOpen={refusal !== undefined}
      title={t('failTitleLimit')}
      label={t('failMsgLimit')}
      leftButtonText={t('btnCancel')}
      rightButtonText={t('btnImproveNow')}
      wrapButtonText
      onCancel={onClose}
      onConfirm={onImprove}
    />
  );
}
