import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { Highlighted } from '@/components/dialogs/Highlighted';
import { formatBanTime } from '@/core/format/duration';
import type { WithdrawLimit } from '@/shared/funding/withdrawLimit';

interface TransferLimitDialogProps {
  limit: WithdrawLimit | undefined;
  onClose: () => void;
}

/** Says why and for how long nothing can be transferred to other members. */
export function TransferLimitDialog({ limit, onClose }: TransferLimitDialogProps) {
  const { t } = useTranslation('transfer', { keyPrefix: 'transfer.dialogs.transferLimit' });
  const { reason = '', seconds = 0 } = limit ?? {};
  return (
    <ActionsheetSuccess
      isOpen={limit !== undefined}
      title={t('title')}
      label={
        <Highlighted text={t('message', { operationType: reason, time: formatBanTime(seconds) })} />
      }
      isShowCancelButton={false}
      rightButtonText={t('buttonText')}
      onConfirm={onClose}
    />
  );
}
