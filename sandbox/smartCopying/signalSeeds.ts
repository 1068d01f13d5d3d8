import type { Habits } from '../actors';

import type { SmartTerms } from './records';

/** A signal to begin with, and how its publisher trades. */
export interface SmartSignalSeed extends Habits {
  name: string;
  publisher: string;
  currency: 'USD' | 'USC';
  /** Dollars. */
  minimum: number;
  /** Percent of the profit. */
  fee: number;
  settlement: SmartTerms['settlement'];
  isRecommended?: boolean;
  /** How the publisher has put it, in another language. */
  original?: { name: string; desc: string };
}

const FRENCH = {
  name: 'Pas à pas',
  desc: "Suit l'euro et l'or avec un stop sur chaque position, et ne garde rien pendant le week-end.",
};

const WEEKLY = { type: 'days', value: 7 } as const;
const MONTHLY = { type: 'months', value: 1 } as const;

type Row = [
  name: string,
  publisher: string,
  symbols: string[],
  deals: number,
  skill: number,
  minimum: number,
  fee: number,
  details?: Partial<SmartSignalSeed>,
];

const ROWS: Row[] = [
  ['Calm Water', 'Esther Blum', ['EURUSD', 'GBPUSD', 'XAUUSD'], 40, 8, 100, 20],
  ['Penny Wise', 'Farid Amin', ['EURUSD', 'USDJPY'], 36, 8, 10, 15, { currency: 'USC' }],
  ['Step by Step', 'Anouk Perrin', ['EURUSD', 'XAUUSD'], 26, 7, 200, 25, { original: FRENCH }],
  ['Harbour Lights', 'Bram Visser', ['DE40', 'US500'], 24, 7, 250, 20, { settlement: MONTHLY }],
  ['Golden Ratio', 'Carla Nunes', ['XAUUSD', 'XAGUSD'], 30, 6, 100, 30, { isRecommended: true }],
  ['Night Train', 'Dario Conti', ['USDJPY', 'AUDJPY'], 28, 6, 50, 20],
  [
    'Small Change',
    'Gwen Parry',
    ['GBPUSD'],
    32,
    6,
    10,
    10,
    { currency: 'USC', settlement: MONTHLY },
  ],
  ['Fjord', 'Henrik Lie', ['EURUSD', 'USOIL'], 22, 6, 100, 15, { isRecommended: true }],
  ['Danube Waves', 'Ivana Petrova', ['EURCHF', 'EURGBP'], 20, 7, 100, 20],
  ['Atlantic', 'Joao Matos', ['GBPUSD', 'USDCAD'], 26, 5, 150, 25, { isRecommended: true }],
  ['Bridge to Asia', 'Kaya Demir', ['AUDUSD', 'NZDUSD'], 24, 6, 50, 20],
  ['Northern Coins', 'Lars Holt', ['BTCUSD', 'ETHUSD'], 20, 5, 300, 35],
];

export const SIGNAL_SEEDS: SmartSignalSeed[] = ROWS.map(
  ([name, publisher, symbols, deals, skill, minimum, fee, details]) => ({
    name,
    publisher,
    symbols,
    deals,
    skill,
    minimum,
    fee,
    currency: 'USD',
    settlement: WEEKLY,
    ...details,
  }),
);

/** Of the member whose publications can be looked at. */
export const OWN_SEED: SmartSignalSeed = {
  name: 'Morning Coffee',
  publisher: '',
  symbols: ['EURUSD', 'XAUUSD'],
  deals: 34,
  skill: 8,
  currency: 'USD',
  minimum: 100,
  fee: 20,
  settlement: WEEKLY,
};
