import { SheetStackHost, type SheetStack, type SheetViews } from '@/components/sheets/sheetStack';

import { AccountCreatedSheet } from './AccountCreatedSheet';
import { AccountInfoSheet } from './AccountInfoSheet';
import { AccountListSheet } from './AccountListSheet';
import { AccountMenu } from './AccountMenu';
import { leadsBackTo, type AccountSheet } from './accountSheets';
import { ArchiveDialog } from './ArchiveDialog';
import { BindAccountSheet } from './BindAccountSheet';
import { CreateAccountSheet } from './CreateAccountSheet';
import { DeleteDialog } from './DeleteDialog';
import { DemoTopUpSheet } from './DemoTopUpSheet';
import { FirstDepositDialog } from './FirstDepositDialog';
import { PasswordSheet } from './PasswordSheet';
import { ReloadSheet } from './ReloadSheet';
import { RenameSheet } from './RenameSheet';
import { RestrictionDialog } from './RestrictionDialog';
import { SyncHistoryInstructions } from './SyncHistoryInstructions';
import { AccountListsContext, useAccountLists } from './useAccountLists';

const VIEWS: SheetViews<AccountSheet> = {
  list: AccountListSheet,
  create: CreateAccountSheet,
  bind: BindAccountSheet,
  firstDeposit: FirstDepositDialog,
  created: AccountCreatedSheet,
  menu: AccountMenu,
  info: AccountInfoSheet,
  readonlyPassword: PasswordSheet,
  tradingPassword: PasswordSheet,
  syncPassword: PasswordSheet,
  rename: RenameSheet,
  archive: ArchiveDialog,
  topUp: DemoTopUpSheet,
  restriction: RestrictionDialog,
  reload: ReloadSheet,
  delete: DeleteDialog,
  syncHistory: SyncHistoryInstructions,
};

interface AccountSheetsHostProps {
  stack: SheetStack<AccountSheet>;
  /** Runs once another account has become the current one. */
  initData?: () => unknown;
}

/** Every sheet and dialog of account management, with the lists that they work on. */
export function AccountSheetsHost({ stack, initData }: AccountSheetsHostProps) {
  const opening = stack.entries.find(({ isOpen, sheet }) => isOpen && sheet.kind === 'list')?.id;
  const lists = useAccountLists(opening);
  return (
    <AccountListsContext value={{ ...lists, initData }}>
      <SheetStackHost stack={stack} views={VIEWS} leadsBackTo={leadsBackTo} />
    </AccountListsContext>
  );
}
