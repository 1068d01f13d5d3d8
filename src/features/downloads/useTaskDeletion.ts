import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { useForm } from '@/components/forms/useForm';
import { batchDeleteDownloadCenterTask } from '@/core/api/ibApi';
import { tellRefusal } from '@/core/http/client';
import { Toast } from '@/core/toast';

interface DeletionOptions {
  selected: readonly string[];
  onDeleted: (keys: readonly string[]) => void;
  /** Without an answer the tasks may be gone all the same. */
  onFailed: () => void;
}

/** Asks before the selected tasks are deleted. */
export function useTaskDeletion({ selected, onDeleted, onFailed }: DeletionOptions) {
  const { t } = useTranslation('ibMine', { keyPrefix: 'downloadCenterPage.toast' });
  /** Tells one opening of the sheet from the next. */
  const [opening, setOpening] = useState<symbol>();

  const { isBusy, submit } = useForm({
    initial: {},
    async submit() {
      await batchDeleteDownloadCenterTask({ task_ids: [...selected] });
      return { keys: selected, opening };
    },
    onDone(deleted) {
      Toast.success(t('deleteSuccess'));
      onDeleted(deleted.keys);
      if (deleted.opening === opening) setOpening(undefined);
    },
    onFailure(failure) {
      tellRefusal(failure);
      onFailed();
    },
  });

  return {
    isOpen: opening !== undefined,
    isBusy,
    ask: () => (selected.length > 0 ? setOpening(Symbol()) : Toast.error(t('selectDeleteFiles'))),
    close: () => setOpening(undefined),
    confirm: () => (selected.length > 0 ? submit() : setOpening(undefined)),
  };
}
