import { useTranslation } from 'react-i18next';

import { useForm } from '@/components/forms/useForm';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { bindLogin } from '@/core/api/accountApi';
import { Toast } from '@/core/toast';

import type { AccountSheetProps } from './accountSheets';
import { AccountTextField } from './AccountTextField';
import { BrokerField } from './BrokerField';
import { letRead } from './letRead';
import { reloadAccounts } from './useAccountLists';
import { useBrokerSearch } from './useBrokerSearch';

interface Fields {
  nickname: string;
  broker?: never;
  loginid: string;
  password: string;
}

/** Adds an account that the member holds with another broker to the lists. */
export function BindAccountSheet({ isOpen, onClose }: AccountSheetProps<'bind'>) {
  const { t } = useTranslation(['externalAccount', 'accountManage']);
  const search = useBrokerSearch();
  const { chosen } = search;
  const { field, errors, isBusy, submit } = useForm({
    initial: { nickname: '', loginid: '', password: '' } as Fields,
    check: ({ nickname, loginid, password }) => ({
      nickname: nickname.trim() ? undefined : t('errNickName'),
      broker: chosen?.name ? undefined : t('errExchange'),
      loginid: loginid.trim() ? undefined : t('errMtId'),
      password: password ? undefined : t('errMtPwd'),
    }),
    async submit({ nickname, password, ...typed }) {
      const { id: exchange_id = '', name: exchange_name = '' } = chosen ?? {};
      const loginid = typed.loginid.trim();
      try {
        await bindLogin({ exchange_id, loginid, password, exchange_name, nickname });
        Toast.success(t('bindSuccess'));
      } finally {
        // Without an answer it may be bound all the same.
        reloadAccounts('external');
      }
      await letRead();
    },
    onDone() {
      if (isOpen) onClose();
    },
  });

  return (
    <FormSheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('accountManage:bindExternalAccount')}
      keyboardVerticalOffset={60}
    >
      <SheetForm submitText={t('btnBind')} isBusy={isBusy} onSubmit={submit}>
        <AccountTextField
          {...field('nickname')}
          title={t('labelNickName')}
          placeholder={t('phNickName')}
          isCounted
        />
        <BrokerField search={search} error={chosen?.name ? undefined : errors.broker} />
        <AccountTextField
          {...field('loginid')}
          title={t('labelMtId')}
          placeholder={t('phMtId')}
          inputMode="numeric"
        />
        <AccountTextField
          {...field('password')}
          title={t('labelMtPwd')}
          placeholder={t('phMtPwd')}
          secureTextEntry
          onSubmitEditing={submit}
        />
      </SheetForm>
    </FormSheet>
  );
}
