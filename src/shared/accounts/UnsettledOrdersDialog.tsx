import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';

import { useSwitchTarget } from './switchAccount';

interface UnsettledOrdersDialogProps {
  isOpen: boolean;
  onClose: () => void;
  /** Leads to the orders of the account, which has to become the current one. */
  onShowOrders: () => void;
}

/** No money leaves an account with open orders; the orders tab is where they can be closed. */
export function UnsettledOrdersDialog({
  isOpen,
  onClose,
  onShowOrders,
}: UnsettledOrdersDialogProps) {
  const { t } = useTranslation('commonDialog');
  const isSwitching = useSwitchTarget() !== null;
  return (
    <ActionsheetSuccess
      isOpen={isOpen}
      onCancel={onClose}
      title={t('withdrawalRestriction')}
      label={t('accountHasUnsettledOrders')}
      rightButtonText={t('closePosition')}
      rightButtonLoading={isSwitching}
      wrapButtonText
      onConfirm={onShowOrders}
    />
  );
}
