import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

interface FundPasswordNotSetProps {
  isOpen: boolean;
  onClose: () => void;
  /** Called when the member does not want to set one now. */
  onCancel?: () => void;
}

/** Leads whoever has no fund password to the place where it is set. */
export function FundPasswordNotSet({ isOpen, onClose, onCancel }: FundPasswordNotSetProps) {
  const { t } = useTranslation('withdraw', { keyPrefix: 'withdraw.dialogs.fundPasswordNotSet' });
  const { goToSecurityCenter } = useAppNavigation();
  return (
    <ActionsheetSuccess
      isOpen={isOpen}
      title={t('title')}
      label={t('message')}
      leftButtonText={t('cancelText')}
      rightButtonText={t('confirmText')}
      onCancel={() => {
        onClose();
        onCancel?.();
      }}
      onConfirm={() => {
        onClose();
        goToSecurityCenter();
      }}
    />
  );
}
