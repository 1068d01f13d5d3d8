import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import {
  deleteWithdrawAccount,
  type PayoutKind,
  type WithdrawAccount,
} from '@/core/api/fundingApi';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { useRecordChange } from '@/shared/changes/useRecordChange';

interface Deletion {
  kind: PayoutKind;
  account: WithdrawAccount;
}

/** Asks before a payout account is deleted. */
export function usePayoutDeletion(onDeleted: (id: WithdrawAccount['id']) => void) {
  const { t } = useTranslation('depositType');
  const [pending, setPending, pendingNow] = useSyncedState<Deletion | undefined>(undefined);
  const [isOpen, setIsOpen] = useState(false);
  const { isChanging, change } = useRecordChange('payoutAccount');

  function confirm(): void {
    const deletion = pending;
    if (!deletion) return;
    // The member may have gone on to another account meanwhile.
    const close = () => pendingNow.current === deletion && setIsOpen(false);
    const { id, bank_card_no, address } = deletion.account;
    void change(id, {
      about: [t('actions.delete'), bank_card_no || address],
      send: () => deleteWithdrawAccount({ id }),
      doneText: t('messages.deleteSuccess'),
      refused: t('messages.deleteError'),
      unanswered: t('messages.noAnswer'),
      onDone() {
        close();
        onDeleted(id);
      },
      onUnanswered: close,
    });
  }

  return {
    pending,
    isOpen,
    isBusy: isChanging(pending?.account.id),
    ask(deletion: Deletion): void {
      setPending(deletion);
      setIsOpen(true);
    },
    close: () => setIsOpen(false),
    confirm,
  };
}
