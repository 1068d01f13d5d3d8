import { useTranslation } from 'react-i18next';

import { useForm } from '@/components/forms/useForm';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { updateAccountName } from '@/core/api/accountApi';
import { Toast } from '@/core/toast';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import { store } from '@/store';
import { updateCurrentAccount } from '@/store/slice/AccountSlice';

import type { AccountSheetProps } from './accountSheets';
import { AccountTextField } from './AccountTextField';
import { reloadAccounts } from './useAccountLists';

/** Gives an account another nickname. */
export function RenameSheet({ account, isOpen, onClose, sheets }: AccountSheetProps<'rename'>) {
  const { t } = useTranslation('accountManage');
  const { loginid, server_id } = account;

  const { field, isBusy, submit } = useForm({
    initial: { name: account.account_name ?? '' },
    check: ({ name }) => ({
      name: name.trim() ? undefined : t('pleaseInputAccountNickname'),
    }),
    async submit({ name }) {
      const account_name = name.trim();
      await updateAccountName({ loginid, server_id, name: account_name });
      // The bar names the current account.
      if (isSameTradingAccount(account, store.getState().account.defaultAccount)) {
        store.dispatch(updateCurrentAccount({ account_name }));
      }
      Toast.success(t('updateNicknameSuccess'));
      reloadAccounts('platform');
    },
    onDone() {
      if (!isOpen) return;
      sheets.close('rename');
      sheets.open({ kind: 'list' });
    },
  });

  return (
    <FormSheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('editAccountNickname')}
      subtitle={`ID:${loginid}`}
    >
      <SheetForm submitText={t('confirm')} isBusy={isBusy} onSubmit={submit}>
        <AccountTextField
          {...field('name')}
          title={t('accountNickname')}
          placeholder={t('pleaseInput')}
          isCounted
          onSubmitEditing={submit}
        />
      </SheetForm>
    </FormSheet>
  );
}
