import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { deletePendingOrder } from '@/shared/trading/orderCommands';
import { useTradePress } from '@/shared/trading/useTradePress';

import type { OneOrderProps } from './orderSheets';
import { useTradeAllowed } from './tradeAllowed';

/** Asks before a pending order is deleted. Notices tell what becomes of it. */
export function PendingDeleteConfirm(sheet: OneOrderProps<'deletePending'>) {
  const { order, ticket, isOpen, onClose } = sheet;
  const { t } = useTranslation('order', { keyPrefix: 'peddingAlertDialog' });
  const tradeAllowed = useTradeAllowed();
  const { press, isBusy } = useTradePress({ tickets: [ticket], isOpen });
  const confirm = () =>
    press({
      aim: 'change',
      isOrder: true,
      // Whoever is barred from trading may still take an order back.
      asks: [],
      act(account) {
        onClose();
        return deletePendingOrder(account, order);
      },
    });
  return (
    <ActionsheetSuccess
      isOpen={isOpen && tradeAllowed}
      title={t('deleteOrder')}
      label={t('confirmDeleteMessage')}
      leftButtonText={t('cancel')}
      rightButtonText={t('confirm')}
      rightButtonLoading={isBusy}
      onCancel={onClose}
      onConfirm={confirm}
    />
  );
}
