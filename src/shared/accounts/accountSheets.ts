import type { SheetActions, StackedSheet } from '@/components/sheets/sheetStack';
import type { OpenedAccount } from '@/core/api/accountApi';
import type { Numeric, TradingAccountRecord } from '@/core/trading/types';

export const ACCOUNT_TAB = { REAL: 0, DEMO: 1, ARCHIVED: 2, EXTERNAL: 3 } as const;
export type AccountTab = (typeof ACCOUNT_TAB)[keyof typeof ACCOUNT_TAB];

/** An account that was just opened. Its number is missing where nobody could tell it. */
export interface CreatedAccount extends OpenedAccount {
  accountCurrency: string;
  /** 0 for a demo account. */
  isReal?: number | string;
}

type OfAccount<Kind extends string> = {
  [Each in Kind]: { kind: Each; account: TradingAccountRecord };
}[Kind];

/** How money leaves an account. */
export type MoneyOut = 'withdrawal' | 'transfer';

/** The sheets and dialogs of account management: which one, and for which account. */
export type AccountSheet =
  /** The lists of all accounts; without a tab that of the current account. */
  | { kind: 'list'; tab?: AccountTab }
  | { kind: 'create'; tab: AccountTab }
  | { kind: 'bind' }
  | { kind: 'firstDeposit' }
  | { kind: 'created'; created: CreatedAccount }
  | OfAccount<
      'menu' | 'info' | 'readonlyPassword' | 'tradingPassword' | 'rename' | 'archive' | 'topUp'
    >
  /** No money leaves an account with open orders. */
  | (OfAccount<'restriction'> & { movement: MoneyOut })
  /** For accounts at other brokers. */
  | OfAccount<'syncPassword' | 'reload' | 'delete'>
  | { kind: 'syncHistory'; signal_id: Numeric };

export type AccountSheets = SheetActions<AccountSheet>;

/** What the component of one kind of sheet is given. */
export type AccountSheetProps<Kind extends AccountSheet['kind']> = Extract<
  AccountSheet,
  { kind: Kind }
> &
  StackedSheet<AccountSheet>;

/** Where the user goes by closing a sheet; from the others back to the screen. */
const WAY_BACK: { [Kind in AccountSheet['kind']]?: 'list' | 'menu' } = {
  create: 'list',
  bind: 'list',
  menu: 'list',
  topUp: 'list',
  syncPassword: 'list',
  reload: 'list',
  delete: 'list',
  info: 'menu',
  readonlyPassword: 'menu',
  tradingPassword: 'menu',
  rename: 'menu',
  archive: 'menu',
};

export function leadsBackTo(sheet: AccountSheet): AccountSheet | undefined {
  const kind = WAY_BACK[sheet.kind];
  if (kind === 'menu' && 'account' in sheet) return { kind, account: sheet.account };
  return kind === 'list' ? { kind } : undefined;
}
