import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { deletePendingOrder } from '@/shared/trading/orderCommands';
import { store } from '@/store';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';

import type { OneOrderProps } from './orderSheets';
import { useTradeAllowed } from './tradeAllowed';
import { useSheetTrade } from './useSheetTrade';

/** Asks before a pending order is deleted. Notices tell what becomes of it. */
export function PendingDeleteConfirm(sheet: OneOrderProps<'deletePending'>) {
  const { order, isOpen, onClose } = sheet;
  const { t } = useTranslation('order', { keyPrefix: 'peddingAlertDialog' });
  const tradeAllowed = useTradeAllowed();
  // The account whose order the member saw.
  const [account] = useState(() => selectDefaultAccount(store.getState()));
  // Whoever is barred from trading may still take an order back.
  const { ifAllowed, isAsking } = useSheetTrade(sheet, { scene: null, isOrder: true });
  const confirm = () =>
    ifAllowed(() => {
      deletePendingOrder(account, order);
      onClose();
    });
  return (
    <ActionsheetSuccess
      isOpen={isOpen && tradeAllowed}
      title={t('deleteOrder')}
      label={t('confirmDeleteMessage')}
      leftButtonText={t('cancel')}
      rightButtonText={t('confirm')}
      rightButtonLoading={isAsking}
      onCancel={onClose}
      onConfirm={confirm}
    />
  );
}
