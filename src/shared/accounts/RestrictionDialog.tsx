import { NavigationService } from '@/core/navigation/NavigationService';
import { ORDER_TABS } from '@/core/trading/constants';

import type { AccountSheetProps } from './accountSheets';
import { switchAccount } from './switchAccount';
import { UnsettledOrdersDialog } from './UnsettledOrdersDialog';

/** Stands over the account sheets when an account's orders keep its money. */
export function RestrictionDialog({
  account,
  movement,
  isOpen,
  onClose,
  sheets,
}: AccountSheetProps<'restriction'>) {
  function showOrders() {
    sheets.closeAll();
    NavigationService.goOder({ activeTab: ORDER_TABS.POSITIONS });
    // Until the account is there, the tab shows the orders of another.
    void switchAccount(account.ext_id, { isBlocking: true });
  }

  return (
    <UnsettledOrdersDialog
      movement={movement}
      isOpen={isOpen}
      onClose={onClose}
      onShowOrders={showOrders}
    />
  );
}
