import { useImperativeHandle, useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { formatBanTime } from '@/core/format/duration';

interface WithdrawLimit {
  /** What the member has done to their payout accounts. */
  operationType?: string;
  /** How long money stays in after it. */
  dateTime?: string;
  /** Seconds of it that are left. */
  remainingTime?: number;
}

export interface WithdrawLimitDialogRef {
  open: (limit?: WithdrawLimit) => void;
  close: () => void;
}

interface WithdrawLimitDialogProps {
  ref?: Ref<WithdrawLimitDialogRef>;
  /** Called when the member has closed the dialog. */
  onClose?: () => void;
}

/** Says that withdrawals rest for a while, since a payout account was added or changed. */
export function WithdrawLimitDialog({ ref, onClose }: WithdrawLimitDialogProps) {
  const { t } = useTranslation('withdraw');
  const [isOpen, setOpen] = useState(false);
  const [{ operationType, dateTime = '', remainingTime = 0 }, setLimit] = useState<WithdrawLimit>(
    {},
  );
  useImperativeHandle(
    ref,
    () => ({
      open(limit = {}) {
        setLimit(limit);
        setOpen(true);
      },
      close: () => setOpen(false),
    }),
    [],
  );

  return (
    <ActionsheetSuccess
      isOpen={isOpen}
      title={t('withdraw.dialogs.withdrawLimit_current.title')}
      label={t('withdraw.dialogs.withdrawLimit_current.message', {
        operationType:
          operationType || t('withdraw.dialogs.withdrawLimit_current.defaultOperationType'),
        dateTime,
        time: formatBanTime(remainingTime),
      })}
      isShowCancelButton={false}
      rightButtonText={t('withdraw.dialogs.withdrawLimit_current.buttonText')}
      onConfirm={() => {
        setOpen(false);
        onClose?.();
      }}
    />
  );
}
