import { useState } from 'react';

import { AccountSelect } from '@/shared/funding/AccountSelect';
import { CurrencyExchange } from '@/shared/funding/CurrencyExchange';
import { DepositTypeSelect } from '@/shared/funding/DepositTypeSelect';
import { toOptions } from '@/shared/funding/fundingAccounts';
import type { ChannelOption } from '@/shared/funding/useDepositChannels';

import { Group } from '../Group';

const ACCOUNTS = toOptions({
  mt: [
    {
      login: 88001234,
      server_id: 1,
      server_name: 'Live 1',
      ver: 5,
      currency: 'USD',
      balance: 1250.5,
      available: 1000,
    },
    {
      login: 88001234,
      server_id: 2,
      server_name: 'Live 2',
      ver: 4,
      currency: 'USC',
      balance: 500,
      available: 500,
    },
  ].map((account) => ({ ...account, tag: 'follow' })),
  wallet: { id: 10001, amount: 250, currency: 'USD' },
});

const CHANNELS: ChannelOption[] = [
  { id: 1, name: 'Card', label: 'Card', value: '1', currency: 'USD' },
  { id: 2, name: 'Bank transfer', label: 'Bank transfer', value: '2', currency: 'EUR' },
];

const READY = { status: 'idle', reload() {}, async refresh() {}, reset() {} } as const;

/** What the deposit forms are made of. */
export function Deposits() {
  const [account, setAccount] = useState(ACCOUNTS[0]);
  const [channel, setChannel] = useState(CHANNELS[0]);
  return (
    <Group title="Deposits">
      <DepositTypeSelect
        title="Deposit method"
        channels={{ ...READY, options: CHANNELS, chosen: channel, pick: setChannel }}
      />
      <AccountSelect
        accounts={{
          ...READY,
          scene: 1,
          options: ACCOUNTS,
          chosen: account,
          pick: (account) => setAccount(account ?? undefined),
        }}
      />
      <CurrencyExchange amount={1000} fromCurrency="USD" toCurrency="USD" />
    </Group>
  );
}
