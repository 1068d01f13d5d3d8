import type { IconName } from '@/components/theme/Icon';
import type { TradingAccountRecord } from '@/core/trading/types';

export type CardAction = 'trade' | 'deposit' | 'withdraw' | 'more';

const isLive = ({ real }: Pick<TradingAccountRecord, 'real'>) => Number(real) !== 0;

/** What the card of an account offers. */
export function cardActions(
  account: Pick<TradingAccountRecord, 'real' | 'account_type'>,
  isTradeEnabled: boolean,
): { action: CardAction; glyph: IconName }[] {
  const isPamm = Number(account.account_type) === 10;
  return [
    isTradeEnabled && ({ action: 'trade', glyph: 'sysbol' } as const),
    !isPamm && ({ action: 'deposit', glyph: isLive(account) ? 'rujin' : 'chujin' } as const),
    !isPamm && isLive(account) && ({ action: 'withdraw', glyph: 'chujin' } as const),
    { action: 'more', glyph: 'more' } as const,
  ].filter((entry) => entry !== false);
}
