import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { Button, ButtonText } from '@/components/ui/Button';
import { archiveAccount } from '@/core/api/accountApi';
import { tellRefusal } from '@/core/http/client';
import { Toast } from '@/core/toast';
import type { TradingAccountRecord } from '@/core/trading/types';

import { AccountCard } from './AccountCard';
import { AccountListFrame } from './AccountListFrame';
import { reloadAccounts, type AccountList } from './useAccountLists';

/** Accounts that were put away. A plain one can be taken back. */
export function ArchivedAccounts({ list }: { list: AccountList }) {
  const { t } = useTranslation('file');
  /** The account that the question is about. */
  const [chosen, setChosen] = useState<TradingAccountRecord>();
  const [isBusy, setBusy] = useState(false);

  async function reactivate({ loginid, server_id }: TradingAccountRecord): Promise<void> {
    setBusy(true);
    try {
      await archiveAccount({ loginid, server_id, opt: 'activate' });
      Toast.success(t('reactivateSuccess'));
    } catch (failure) {
      tellRefusal(failure);
    }
    // Without an answer it may be back all the same.
    reloadAccounts('platform');
    setBusy(false);
  }

  return (
    <>
      <AccountListFrame
        list={list}
        renderCard={(account) => (
          <AccountCard account={account}>
            {Number(account.account_type) === 0 && (
              <Button variant="outline" disabled={isBusy} onPress={() => setChosen(account)}>
                <ButtonText>{t('reactivate')}</ButtonText>
              </Button>
            )}
          </AccountCard>
        )}
      />
      <ActionsheetSuccess
        isOpen={chosen !== undefined}
        title={t('reactivateDialog.title')}
        label={t('reactivateDialog.message', {
          accountName: chosen?.account_name || chosen?.loginid || '--',
        })}
        onCancel={() => setChosen(undefined)}
        onConfirm={() => {
          if (chosen) void reactivate(chosen);
          setChosen(undefined);
        }}
      />
    </>
  );
}
