import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';

import type { MoneyOut } from './accountSheets';
import { useSwitchTarget } from './switchAccount';

interface UnsettledOrdersDialogProps {
  /** What the member wanted to do with the money. */
  movement?: MoneyOut;
  isOpen: boolean;
  onClose: () => void;
  /** Leads to the orders of the account, which has to become the current one. */
  onShowOrders: () => void;
}

/** No money leaves an account with open orders; the orders tab is where they can be closed. */
export function UnsettledOrdersDialog({
  movement = 'withdrawal',
  isOpen,
  onClose,
  onShowOrders,
}: UnsettledOrdersDialogProps) {
  const { t } = useTranslation('commonDialog');
  const isTransfer = movement === 'transfer';
  const isSwitching = useSwitchTarget() !== null;
  return (
    <ActionsheetSuccess
      isOpen={isOpen}
      onCancel={onClose}
      title={isTransfer ? t('transferRestriction') : t('withdrawalRestriction')}
      label={
        isTransfer ? t('accountHasUnsettledOrdersForTransfer') : t('accountHasUnsettledOrders')
      }
      rightButtonText={t('closePosition')}
      rightButtonLoading={isSwitching}
      wrapButtonText
      onConfirm={onShowOrders}
    />
  );
}
