import { Button, ButtonText } from '@/components/ui/Button';
import { PAGE_SOURCE, TRADE_METHOD, type TradeMethod } from '@/core/trading/constants';
import type { OrderResult, ReverseResult } from '@/core/trading/types';
import { closeConfirmation } from '@/shared/trading/closeConfirmation';
import type { CommandOutcome } from '@/shared/trading/trade';
import { latestTrade } from '@/shared/trading/tradeCommand';

import { Group } from '../Group';

const ORDER = {
  CMD: 0,
  SYMBOL: 'EURUSD',
  VOLUME: 0.01,
  OPEN_PRICE: 1.08512,
  CLOSE_PRICE: 1.08634,
  DIGITS: 5,
};
const opened: CommandOutcome = { state: 'done', result: { ...ORDER, mtCmd: 1 } as OrderResult };
const closed: CommandOutcome = { state: 'done', result: { ...ORDER, mtCmd: 3 } as OrderResult };
const reversed: CommandOutcome = {
  state: 'done',
  result: { origin_ticket: 500001, ticket: 500002 } as ReverseResult,
};
const refused: CommandOutcome = { state: 'refused', message: 'Not enough money' };

const { OPEN, CLOSE, ALLCLOSE, REVERSE_OPEN } = TRADE_METHOD;
/** Of a view that the gallery does not load, so that nobody finds it closed already. */
const POSITION = { source: PAGE_SOURCE.QUOTECHAT, ticket: 0 };
const TRADES: [title: string, method: TradeMethod, ...outcomes: CommandOutcome[]][] = [
  ['Waiting', OPEN, { state: 'waiting' }],
  ['Opened', OPEN, opened],
  ['Closed', CLOSE, closed],
  ['Reversed', REVERSE_OPEN, reversed],
  ['Refused', OPEN, refused],
  ['Not sent', CLOSE, { state: 'unsent' }],
  ['No answer', CLOSE, { state: 'unknown' }],
  ['Three closed, one refused', ALLCLOSE, closed, closed, closed, refused],
];

export const TradingSection = () => (
  <>
    <Group title="TradeResultSheet">
      {TRADES.map(([title, method, ...outcomes]) => (
        <Button
          key={title}
          variant="outline"
          onPress={() =>
            latestTrade.set({
              method,
              outcomes: Object.fromEntries(outcomes.entries()),
              isShown: true,
            })
          }
        >
          <ButtonText>{title}</ButtonText>
        </Button>
      ))}
    </Group>
    <Group title="ClosePositionConfirm">
      <Button
        variant="outline"
        onPress={() => closeConfirmation.set({ account: null, position: POSITION })}
      >
        <ButtonText>Close a position</ButtonText>
      </Button>
    </Group>
  </>
);
