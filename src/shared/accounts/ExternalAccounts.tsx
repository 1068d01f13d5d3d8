import { useTranslation } from 'react-i18next';

import { StatusBadge } from '@/components/widgets/StatusBadge';
import { withCode } from '@/core/format/money';
import { orDash } from '@/core/format/orDash';
import { Toast } from '@/core/toast';
import type { TradingAccountRecord } from '@/core/trading/types';

import { AccountCard } from './AccountCard';
import { AccountListFrame } from './AccountListFrame';
import type { AccountSheets } from './accountSheets';
import { CardButtons } from './CardButtons';
import type { AccountList } from './useAccountLists';
import { whyKept } from './whyKept';

function OnlineBadge({ online }: Pick<TradingAccountRecord, 'online'>) {
  const { t } = useTranslation('file');
  if (online === undefined || online === null || online === '') return null;
  return Number(online) === 1 ? (
    <StatusBadge tone="success" text={t('online')} />
  ) : (
    <StatusBadge tone="error" text={t('offline')} />
  );
}

interface ExternalAccountsProps {
  list: AccountList;
  sheets: AccountSheets;
}

/** The accounts that the member holds with other brokers. */
export function ExternalAccounts({ list, sheets }: ExternalAccountsProps) {
  const { t } = useTranslation('file');

  function askToDelete(account: TradingAccountRecord): void {
    const reason = whyKept(account);
    if (reason) Toast.error(t(reason));
    else sheets.open({ kind: 'delete', account });
  }

  return (
    <AccountListFrame
      list={list}
      renderCard={(account) => (
        <AccountCard
          account={account}
          isSelected={Number(account.default) === 1}
          tags={<OnlineBadge online={account.online} />}
          figures={[
            { label: t('netValue'), value: withCode(orDash`${account.equity}`, account.currency) },
          ]}
        >
          <CardButtons
            buttons={[
              {
                label: t('syncPwd'),
                glyph: 'secret-key',
                isMain: true,
                onPress: () => sheets.open({ kind: 'syncPassword', account }),
              },
              {
                label: t('restart'),
                glyph: 'rujin',
                onPress: () => sheets.open({ kind: 'reload', account }),
              },
              { label: t('delete'), glyph: 'chujin', onPress: () => askToDelete(account) },
            ]}
          />
        </AccountCard>
      )}
    />
  );
}
