import type { SheetActions, StackedSheet } from '@/components/sheets/sheetStack';
import type { TradingAccountRecord } from '@/core/trading/types';

export const ACCOUNT_TAB = { REAL: 0, DEMO: 1, ARCHIVED: 2, EXTERNAL: 3 } as const;
export type AccountTab = (typeof ACCOUNT_TAB)[keyof typeof ACCOUNT_TAB];

/** What the server tells of an account that was just opened. */
export interface CreatedAccount {
  accountNumber: number | string;
  accountNickname?: string;
  open_account_type?: string;
  currency?: string;
  leverage?: number | string;
  server_id?: number | string;
  accountCurrency: string;
  /** 0 for a demo account. */
  isReal?: number | string;
}

type OfAccount<Kind extends string> = {
  [Each in Kind]: { kind: Each; account: TradingAccountRecord };
}[Kind];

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
  /** For accounts at other brokers. */
  | OfAccount<'syncPassword' | 'reload' | 'delete'>;

export type AccountSheets = SheetActions<AccountSheet>;

/** What the component of one kind of sheet is given. */
export type AccountSheetProps<Kind extends AccountSheet['kind']> = Extract<
  AccountSheet,
  { kind: Kind }
> &
  StackedSheet<AccountSheet>;
