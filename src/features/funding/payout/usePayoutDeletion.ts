import { useState } from 'react';

import {
  deleteWithdrawAccount,
  type PayoutKind,
  type WithdrawAccount,
} from '@/core/api/fundingApi';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';
import { isUnanswered, tellFailure } from '@/shared/changes/tellFailure';

interface Deletion {
  kind: PayoutKind;
  account: WithdrawAccount;
}

interface DeletionOptions {
  onDeleted: (id: WithdrawAccount['id']) => void;
  /** Nobody knows whether the account is still there. */
  onUnanswered: () => void;
}

/** Asks before a payout account is deleted, one at a time. */
export function usePayoutDeletion({ onDeleted, onUnanswered }: DeletionOptions) {
  const [pending, setPending, pendingNow] = useSyncedState<Deletion | undefined>(undefined);
  const [isOpen, setIsOpen] = useState(false);
  const [isBusy, setBusy, isBusyNow] = useSyncedState(false);

  async function confirm(): Promise<void> {
    const deletion = pending;
    if (!deletion || isBusyNow.current) return;
    // The member may have gone on to another account meanwhile.
    const close = () => pendingNow.current === deletion && setIsOpen(false);
    const { id } = deletion.account;
    setBusy(true);
    try {
      await deleteWithdrawAccount({ id });
      Toast.success(i18n.t('depositType:messages.deleteSuccess'));
      close();
      onDeleted(id);
    } catch (failure) {
      tellFailure(failure, {
        refused: i18n.t('depositType:messages.deleteError'),
        unanswered: i18n.t('depositType:messages.noAnswer'),
      });
      if (isUnanswered(failure)) {
        close();
        onUnanswered();
      }
    }
    setBusy(false);
  }

  return {
    pending,
    isOpen,
    isBusy,
    ask(deletion: Deletion): void {
      setPending(deletion);
      setIsOpen(true);
    },
    close: () => setIsOpen(false),
    confirm: () => void confirm(),
  };
}
