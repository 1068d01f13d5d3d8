import type { TFunction } from 'i18next';

import { MT_COMMAND, TRADE_METHOD } from '@/core/trading/constants';
import { formatAmount } from '@/core/trading/format';
import { getBuySellTypeText, getPendingBuySellText } from '@/core/trading/orderTexts';
import type { OrderResult } from '@/core/trading/types';

import type { CommandOutcome, Trade } from './trade';

export type TradePhase = 'waiting' | 'success' | 'failure' | 'unknown';

type Translate = TFunction<['order', 'common']>;

/** Many commands have succeeded when all are answered, unless none of them did. */
export function phaseOf({ outcomes }: Trade): TradePhase {
  const states = Object.values(outcomes).map(({ state }) => state);
  if (states.includes('waiting')) return 'waiting';
  if (states.includes('unknown')) return 'unknown';
  return states.includes('done') ? 'success' : 'failure';
}

const TITLES = {
  [TRADE_METHOD.OPEN]: ['openingOrder', 'openOrderSuccess', 'openOrderFailed'],
  [TRADE_METHOD.CLOSE]: ['closingPosition', 'closePositionSuccess', 'closePositionFailed'],
  [TRADE_METHOD.ALLCLOSE]: ['closeAllPositions', 'closeAllPositions', 'closeAllPositions'],
} as const;

export function titleOf(trade: Trade, t: Translate): string {
  if (!(trade.method in TITLES)) return '';
  const [underWay, success, failure] = TITLES[trade.method as keyof typeof TITLES];
  const phase = phaseOf(trade);
  if (phase === 'success') return t(`tradeMessage.titles.${success}`);
  return t(`tradeMessage.titles.${phase === 'failure' ? failure : underWay}`);
}

function orderLines(result: OrderResult, t: Translate): string[] {
  const { mtCmd, CMD, SYMBOL, VOLUME, OPEN_PRICE, CLOSE_PRICE, DIGITS } = result;
  const isClosed = mtCmd === MT_COMMAND.CLOSE;
  const type = isClosed ? getBuySellTypeText(CMD) : getPendingBuySellText(CMD);
  const price = isClosed ? CLOSE_PRICE : OPEN_PRICE;
  const label = t(isClosed ? 'order:tradeMessage.closePrice' : 'order:tradeMessage.openPrice');
  return [
    `${type} ${SYMBOL} ${VOLUME} ${t('order:tradeMessage.lots')}`,
    ...(Number(price) ? [`${label} ${formatAmount(price, DIGITS)}`] : []),
  ];
}

function outcomeLines(outcome: CommandOutcome, t: Translate): string[] {
  switch (outcome.state) {
    case 'waiting':
      return [t('order:tradeMessage.orderProcessing')];
    case 'unknown':
      return [t('order:tradeMessage.noAnswer')];
    case 'unsent':
      return [t('common:toast.networkError')];
    case 'refused':
      return [outcome.message || t('order:tradeMessage.tradeFailed')];
    case 'done': {
      const { result } = outcome;
      if (!('origin_ticket' in result)) return orderLines(result, t);
      return [
        `#${result.origin_ticket} ${t('order:reverse.closeSuccess')}`,
        // Without the margin for a new position the old one was only closed.
        ...(result.ticket ? [`#${result.ticket} ${t('order:reverse.orderSuccess')}`] : []),
      ];
    }
  }
}

/** What the result sheet says under its title, line by line. */
export function linesOf(trade: Trade, t: Translate): string[] {
  const outcomes = Object.values(trade.outcomes);
  if (trade.method !== TRADE_METHOD.ALLCLOSE) {
    return outcomes.flatMap((outcome) => outcomeLines(outcome, t));
  }
  const count = (...states: CommandOutcome['state'][]) =>
    outcomes.filter(({ state }) => states.includes(state)).length;
  return [
    t('order:tradeMessage.totalOrders', { count: outcomes.length }),
    t('order:tradeMessage.successFailCount', {
      success: count('done'),
      failed: count('refused', 'unsent'),
    }),
    ...(phaseOf(trade) === 'unknown' ? [t('order:tradeMessage.noAnswer')] : []),
  ];
}
