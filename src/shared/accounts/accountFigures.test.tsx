import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import type { TradingAccountRecord } from '@/core/trading/types';
import { openScreens } from '@/testing/openScreens';
import { readScreen } from '@/testing/screenReader';

import { AccountInfoSheet } from './AccountInfoSheet';
import { ExternalAccounts } from './ExternalAccounts';
import { PlatformAccounts } from './PlatformAccounts';

const account = {
  id: 1,
  loginid: 11,
  currency: 'USD',
  balance: 12,
  equity: 13,
  margin_free: 14,
  leverage: 15,
  max_leverage: 16,
  unrealized_pl: 17,
} as unknown as TradingAccountRecord;

const list = { records: [account], state: 'ready', reload() {} } as const;
const sheets = { open() {}, close() {}, closeAll() {} };
const sheet = { isOpen: true, onClose() {} };

test.each([
  [
    'card of an account',
    () => (
      <CustomActionsheet {...sheet}>
        <PlatformAccounts list={list} isLive={false} sheets={sheets} />
      </CustomActionsheet>
    ),
    'ID - 11, 12, USD, Equity, 13 USD, Free Margin, 14 USD, Leverage, 1:15 (Max 1:16)',
  ],
  [
    'card of an account with another broker',
    () => (
      <CustomActionsheet {...sheet}>
        <ExternalAccounts list={list} sheets={sheets} />
      </CustomActionsheet>
    ),
    'ID - 11, 12, USD, Equity, 13 USD',
  ],
  [
    'sheet of an account',
    () => <AccountInfoSheet {...sheet} sheets={sheets} kind="info" account={account} />,
    'Current Leverage, 1:15, Max Leverage, 1:16, Balance, 12 USD, Equity, 13 USD, Free Margin, 14 USD, Unrealized P&L, 17 USD',
  ],
])('on the %s each figure stands under its own label', (_, Screen, text) => {
  openScreens({ home: Screen });
  expect(readScreen().join(', ')).toContain(text);
});
