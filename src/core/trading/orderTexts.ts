import { i18n } from '../i18n';

const SIDES = ['buy', 'sell', 'buy', 'sell', 'buy', 'sell'] as const;
const ORDER_SIDES = SIDES.map((side) => `${side}Order` as const);
const ORDER_TYPES = [
  'buyOrder',
  'sellOrder',
  'buyLimit',
  'sellLimit',
  'buyStop',
  'sellStop',
] as const;

type Side = (typeof SIDES)[number] | (typeof ORDER_SIDES)[number] | (typeof ORDER_TYPES)[number];

/** Order types are numbers; the same digits as text are none. */
const pick = <Name extends Side>(names: readonly Name[], cmd: number): Name | undefined =>
  Number.isInteger(cmd) ? names[cmd] : undefined;

const translate = (keys: readonly Side[], cmd: number): string => {
  const key = pick(keys, cmd);
  return key ? i18n.t(`order:tradeType.${key}`) : '';
};

/** The side of an order type: 0 buy, 1 sell. */
export const getBuySellType = (cmd: number): 0 | 1 => (pick(SIDES, cmd) === 'sell' ? 1 : 0);

export const getBuySellText = (cmd: number): string => translate(SIDES, cmd);
export const getBuySellTypeText = (cmd: number): string => translate(ORDER_SIDES, cmd);

/** Names limits and stops, which the two above take for their side alone. */
export const getPendingBuySellText = (cmd: number): string => translate(ORDER_TYPES, cmd);
