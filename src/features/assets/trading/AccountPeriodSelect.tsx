import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { Select } from '@/components/forms/Select';
import { orDash } from '@/core/format/orDash';
import type { Numeric } from '@/core/trading/types';
import { useAppSelector } from '@/store/hooks';
import { selectUserId } from '@/store/slice/AuthSlice';

import { loadAccounts } from '../loadAccounts';
import { useRenewed } from '../useRenewed';

import { PERIODS, type PeriodName } from './period';

export const SELECT = {
  iconSize: 14,
  triggerClassName: 'min-h-10 border-0 bg-background-100 px-2',
} as const;

const LABELS = {
  all: 'all',
  yesterday: 'yesterday',
  last_week: 'lastWeek',
  this_month: 'thisMonth',
  last_month: 'lastMonth',
} as const satisfies Record<PeriodName, string>;

/** Whose figures are wanted: those of an account, of the wallet, or of all. */
export interface ChosenAccount {
  loginid: Numeric;
  keyName?: 'account' | 'wallet';
  serverid?: Numeric;
}

interface ChoiceProps<Choice> {
  /** Another number asks for the accounts anew. */
  loads: number;
  onChange: (choice: Choice) => void;
}

function AccountChoice({ loads, onChange }: ChoiceProps<ChosenAccount>) {
  const { t } = useTranslation('assets', { keyPrefix: 'downSelect' });
  const memberId = useAppSelector(selectUserId);
  const [chosen, setChosen] = useState('');
  const accounts = useRenewed(loads, [], () => loadAccounts('live'));
  const list = accounts.data ?? [];
  const wallet = { value: 'wallet', label: `wallet-${memberId}` };
  return (
    <Select
      {...SELECT}
      title={t('selectAccount')}
      options={[
        { value: '', label: t('allAccounts'), account: { loginid: '' } },
        // Two servers can have given one login.
        ...list.map(({ ext_id, mt_type, loginid, server_id }) => ({
          value: `account ${ext_id}`,
          label: orDash`${mt_type} - ${loginid}`,
          account: { loginid, keyName: 'account', serverid: server_id } as const,
        })),
        ...(memberId === undefined
          ? []
          : [{ ...wallet, account: { loginid: memberId, keyName: 'wallet' } as const }]),
      ]}
      value={chosen}
      loading={accounts.status === 'loading'}
      onChange={({ value, account }) => {
        if (value === chosen) return;
        setChosen(String(value));
        onChange(account);
      }}
      className="min-w-1/3 shrink"
    />
  );
}

function PeriodChoice({ onChange }: Pick<ChoiceProps<PeriodName>, 'onChange'>) {
  const { t } = useTranslation('assets', { keyPrefix: 'downSelect' });
  const [period, setPeriod] = useState<PeriodName>('all');
  return (
    <Select
      {...SELECT}
      title={t('selectTime')}
      options={PERIODS.map((value) => ({ value, label: t(LABELS[value]) }))}
      value={period}
      onChange={({ value }) => {
        if (value === period) return;
        setPeriod(value);
        onChange(value);
      }}
      className="min-w-1/3"
    />
  );
}

type AccountPeriodSelectProps = {
  /** The days of a period are others tomorrow: whoever asks for figures reckons them. */
  onDateRangeChange: (period: PeriodName) => void;
} & (
  | { type: 'tradingAccount' }
  | { type?: 'pandect'; loads: number; onAccountChange: (account: ChosenAccount) => void }
);

/** Chooses the period of a page's figures, and on the page of all money the account too. */
export function AccountPeriodSelect(props: AccountPeriodSelectProps) {
  return (
    <View className="flex-row justify-end gap-2">
      {props.type !== 'tradingAccount' && (
        <AccountChoice loads={props.loads} onChange={props.onAccountChange} />
      )}
      <PeriodChoice onChange={props.onDateRangeChange} />
    </View>
  );
}
