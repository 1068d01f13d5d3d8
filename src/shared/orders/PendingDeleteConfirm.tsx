import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { useThrottle } from '@/core/hooks/useThrottle';
import { deletePendingOrder } from '@/shared/trading/orderCommands';
import { store } from '@/store';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';

import type { OneOrderProps } from './orderSheets';
import { useTradeAllowed } from './tradeAllowed';

/** Asks before a pending order is deleted. Notices tell what becomes of it. */
export function PendingDeleteConfirm({ order, isOpen, onClose }: OneOrderProps<'deletePending'>) {
  const { t } = useTranslation('order', { keyPrefix: 'peddingAlertDialog' });
  const tradeAllowed = useTradeAllowed();
  // The account whose order the member saw.
  const [account] = useState(() => selectDefaultAccount(store.getState()));
  const confirm = useThrottle(() => {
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
      onCancel={onClose}
      onConfirm={confirm}
    />
  );
}
