import type { IconName } from '@/components/theme/Icon';
import type { TradingAccountRecord } from '@/core/trading/types';

/** The labels are keys among the texts of `file`. */
const ENTRIES = {
  transfer: { label: 'transfer', glyph: 'transfer' },
  info: { label: 'accountInfo', glyph: 'useraccount' },
  readonlyPassword: { label: 'setReadOnlyPwd', glyph: 'setpsd' },
  tradingPassword: { label: 'changeTradePwd', glyph: 'revise' },
  rename: { label: 'changeNick', glyph: 'revise' },
  archive: { label: 'archive', glyph: 'fileaccount' },
} as const satisfies Record<string, { label: string; glyph: IconName }>;

export type MenuAction = keyof typeof ENTRIES;

/** What can be done with an account beside trading and paying. */
export function menuEntries({
  real,
  account_type,
  is_single,
}: Pick<TradingAccountRecord, 'real' | 'account_type' | 'is_single'>) {
  const isTransferable =
    Number(real) !== 0 && Number(is_single) !== 1 && Number(account_type) !== 10;
  const actions: MenuAction[] = [
    ...(isTransferable ? (['transfer'] as const) : []),
    ...(['info', 'readonlyPassword', 'tradingPassword', 'rename'] as const),
    ...(Number(account_type) === 0 ? (['archive'] as const) : []),
  ];
  return actions.map((action) => ({ action, ...ENTRIES[action] }));
}
