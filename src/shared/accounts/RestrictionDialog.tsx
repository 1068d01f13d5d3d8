import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { NavigationService } from '@/core/navigation/NavigationService';

import type { AccountSheetProps } from './accountSheets';
import { switchAccount, useSwitchTarget } from './switchAccount';

/** No money leaves an account with open orders; the orders tab is where they can be closed. */
export function RestrictionDialog({
  account,
  isOpen,
  onClose,
  sheets,
}: AccountSheetProps<'restriction'>) {
  const { t } = useTranslation('commonDialog');
  const isSwitching = useSwitchTarget() !== null;

  function showOrders() {
    sheets.closeAll();
    NavigationService.goOder();
    // Until the account is there, the tab shows the orders of another.
    void switchAccount(account.ext_id, { isBlocking: true });
  }

  return (
    <ActionsheetSuccess
      isOpen={isOpen}
      onCancel={onClose}
      title={t('withdrawalRestriction')}
      label={t('accountHasUnsettledOrders')}
      rightButtonText={t('closePosition')}
      rightButtonLoading={isSwitching}
      onConfirm={showOrders}
    />
  );
}
