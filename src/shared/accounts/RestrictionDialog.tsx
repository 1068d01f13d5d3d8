import { useTranslation } from 'react-i18next';

import { hideLoading, showLoading } from '@/core/events';
import { NavigationService } from '@/core/navigation/NavigationService';

import type { AccountSheetProps } from './accountSheets';
import { QuestionDialog } from './QuestionDialog';
import { switchAccount } from './switchAccount';

/** No money leaves an account with open orders; the orders tab is where they can be closed. */
export function RestrictionDialog({
  account,
  isOpen,
  onClose,
  sheets,
}: AccountSheetProps<'restriction'>) {
  const { t } = useTranslation('commonDialog');

  function showOrders() {
    sheets.closeAll();
    NavigationService.goOder();
    // Until the account is there, the tab shows the orders of another.
    showLoading();
    void switchAccount(account.ext_id).finally(hideLoading);
  }

  return (
    <QuestionDialog
      isOpen={isOpen}
      onClose={onClose}
      title={t('withdrawalRestriction')}
      text={t('accountHasUnsettledOrders')}
      confirmText={t('closePosition')}
      onConfirm={showOrders}
    />
  );
}
