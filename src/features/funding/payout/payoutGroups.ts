import type { IconName } from '@/components/theme/Icon';
import type { PayoutKind, WithdrawAccount } from '@/core/api/fundingApi';

/** The kinds of payout accounts as the list shows them, and the server's name of each part. */
export const PAYOUT_GROUPS = [
  { kind: 'trc20', list: 'Chain', title: 'cryptoWallet', glyph: 'deposit-wallet' },
  { kind: 'bank', list: 'Bank', title: 'bankCard', glyph: 'deposit-bank' },
  { kind: 'WIT', list: 'Wirebank', title: 'wireTransfer', glyph: 'deposit-wire' },
] as const satisfies readonly {
  kind: PayoutKind;
  list: string;
  title: string;
  glyph: IconName;
}[];

export type PayoutGroup = (typeof PAYOUT_GROUPS)[number];

export type PayoutLists = Partial<Record<PayoutGroup['list'], WithdrawAccount[]>>;
