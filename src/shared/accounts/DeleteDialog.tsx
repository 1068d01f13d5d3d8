import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { useForm } from '@/components/forms/useForm';
import { useColors } from '@/components/theme/ColorMode';
import { deleteAccount } from '@/core/api/accountApi';
import { Toast } from '@/core/toast';

import type { AccountSheetProps } from './accountSheets';
import { letRead } from './letRead';
import { reloadAccounts } from './useAccountLists';

/** Asks before an account at another broker is forgotten. */
export function DeleteDialog({ account, isOpen, onClose }: AccountSheetProps<'delete'>) {
  const { t } = useTranslation('accountManage');
  const { textLabelWhite } = useColors();

  const { isBusy, submit } = useForm({
    initial: {},
    async submit() {
      try {
        await deleteAccount({ id: account.id });
        Toast.success(t('deleteAccountSuccess'));
      } finally {
        // Without an answer it may be gone all the same.
        reloadAccounts('external');
      }
      await letRead();
    },
    onDone() {
      if (isOpen) onClose();
    },
  });

  return (
    <ActionsheetSuccess
      isOpen={isOpen}
      title={t('deleteAccountTitle')}
      label={`${t('deleteAccountConfirm')}#${account.loginid || '-'}${t('onLine')}`}
      leftButtonText={t('cancel')}
      rightButtonText={t('confirm')}
      rightButtonClassName="bg-error-500"
      rightButtonTextStyle={{ color: textLabelWhite }}
      rightButtonLoading={isBusy}
      onCancel={onClose}
      onConfirm={submit}
    />
  );
}
