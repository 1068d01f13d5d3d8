import type { Habits } from '../actors';

import type { Terms } from './records';

/** A product to begin with, and how its manager trades. */
export interface ProductSeed extends Habits {
  name: string;
  manager: string;
  terms: Pick<Terms, 'performace_fee' | 'management_fee' | 'minimum_deposit'>;
  currency?: string;
  hidesTrades?: boolean;
  /** How the manager has put it, in another language. */
  original?: { name: string; desc: string };
}

const FRENCH = {
  name: 'Or et patience',
  desc: "Traite l'or et l'argent, avec un stop sur chaque position.",
};

type Row = [
  name: string,
  manager: string,
  symbols: string[],
  deals: number,
  skill: number,
  fees: [performance: number, management: number, minimum: number],
  details?: Pick<ProductSeed, 'currency' | 'hidesTrades' | 'original'>,
];

const ROWS: Row[] = [
  ['Harbour Income', 'Astrid Nyberg', ['EURUSD', 'GBPUSD', 'USDJPY'], 32, 8, [20, 1.5, 500]],
  ['Rhine Balanced', 'Felix Brandt', ['EURUSD', 'DE40'], 24, 7, [15, 1, 250], { currency: 'EUR' }],
  [
    'Gold and Patience',
    'Lucie Morel',
    ['XAUUSD', 'XAGUSD'],
    22,
    7,
    [25, 2, 0],
    { original: FRENCH },
  ],
  ['Open Range', 'Caleb Stone', ['US500', 'US100'], 26, 6, [30, 0, 1000], { hidesTrades: true }],
  ['Southern Cross', 'Matilda Reid', ['AUDUSD', 'NZDUSD'], 20, 6, [10, 1, 100]],
  ['Blue Chip Drift', 'Henrik Lund', ['US500', 'DE40'], 14, 7, [20, 2, 500]],
  ['Crude Reality', 'Samira Haddad', ['USOIL', 'UKOIL'], 18, 5, [25, 1, 300]],
  ['Steady Yen', 'Aiko Tanaka', ['USDJPY', 'EURJPY'], 28, 7, [18, 1, 200]],
  ['Digital Reserve', 'Nico Varga', ['BTCUSD', 'ETHUSD'], 20, 5, [35, 2, 1000]],
  ['Alpine Shelter', 'Sophie Keller', ['USDCHF', 'EURCHF'], 16, 8, [12, 0.5, 500]],
  ['Two Oceans', 'Thabo Nkosi', ['EURUSD', 'XAUUSD'], 22, 6, [20, 1, 100]],
  ['Quiet Capital', 'Irene Walsh', ['EURGBP', 'GBPUSD'], 12, 8, [15, 0, 250]],
];

export const PRODUCT_SEEDS = ROWS.map(
  ([name, manager, symbols, deals, skill, fees, details]): ProductSeed => {
    const [performace_fee, management_fee, minimum_deposit] = fees;
    const terms = { performace_fee, management_fee, minimum_deposit };
    return { name, manager, symbols, deals, skill, terms, ...details };
  },
);

/** Of the member whose investors can be looked at. */
export const OWN_SEED: ProductSeed = {
  name: 'Metals and Majors',
  manager: '',
  symbols: ['XAUUSD', 'EURUSD', 'GBPUSD'],
  deals: 34,
  skill: 8,
  terms: { performace_fee: 20, management_fee: 2, minimum_deposit: 200 },
};
