import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { useForm } from '@/components/forms/useForm';
import { archiveAccount } from '@/core/api/accountApi';
import { Toast } from '@/core/toast';
import { trade } from '@/store/trading/useTrade';

import type { AccountSheetProps } from './accountSheets';
import { reloadAccounts } from './useAccountLists';

/** Asks before an account is put away. */
export function ArchiveDialog({ account, isOpen, onClose, sheets }: AccountSheetProps<'archive'>) {
  const { t } = useTranslation('accountManage');
  const { loginid, server_id } = account;

  const { submit } = useForm({
    initial: {},
    async submit() {
      try {
        await archiveAccount({ loginid, server_id, opt: 'archive' });
        Toast.success(t('archiveAccountSuccess'));
      } finally {
        // Without an answer it may be put away all the same.
        reloadAccounts('platform');
        // The server may have put another in the place of the current account.
        void trade.renewAccount();
      }
    },
  });

  return (
    <ActionsheetSuccess
      isOpen={isOpen}
      title={t('archiveAccountTitle')}
      label={`${t('archiveAccountConfirm')}${loginid}${t('sureTitle')}`}
      leftButtonText={t('cancel')}
      rightButtonText={t('confirm')}
      onCancel={onClose}
      onConfirm={() => {
        sheets.close('archive');
        submit();
      }}
    />
  );
}
