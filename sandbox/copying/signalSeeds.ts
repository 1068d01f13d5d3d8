/** A signal to begin with, and how its publisher trades. */
export interface SignalSeed {
  name: string;
  publisher: string;
  symbols: string[];
  /** How many positions it has closed so far, and how many of ten on the right side. */
  deals: number;
  skill: number;
  /** Dollars a month; a profit signal has percent of the profit instead. */
  price: number;
  isProfit?: boolean;
  isRecommended?: boolean;
  currency?: string;
  /** How the publisher has put it, in another language. */
  original?: { name: string; desc: string };
}

const CURRENCIES = ['EURUSD', 'GBPUSD', 'USDJPY'];
const METALS = ['XAUUSD', 'XAGUSD'];
const INDICES = ['US500', 'DE40', 'US100'];
const COINS = ['BTCUSD', 'ETHUSD', 'SOLUSD'];

const GERMAN = {
  name: 'Langsam und stetig',
  desc: 'Handelt EURCHF und EURGBP mit festem Stopp und hält selten mehr als zwei Positionen.',
};

type Row = [
  name: string,
  publisher: string,
  symbols: string[],
  deals: number,
  skill: number,
  price: number,
  details?: Pick<SignalSeed, 'isProfit' | 'isRecommended' | 'currency' | 'original'>,
];

const ROWS: Row[] = [
  ['Quiet Majors', 'Elena Fischer', [...CURRENCIES, 'XAUUSD'], 44, 7, 20, { isRecommended: true }],
  ['Cent by Cent', 'Omar Rahal', CURRENCIES, 40, 7, 25, { isProfit: true, currency: 'USC' }],
  ['Gold Hours', 'Sven Dahl', METALS, 30, 7, 35, { isRecommended: true }],
  ['Index Opening', 'Clara Roux', INDICES, 28, 6, 30],
  ['Tokyo Nights', 'Kenji Mori', ['USDJPY', 'EURJPY', 'AUDJPY'], 34, 6, 15],
  ['Weekend Coins', 'Luca Ferri', COINS, 26, 6, 40],
  ['Slow and Steady', 'Greta Holm', ['EURCHF', 'EURGBP'], 16, 8, 10, { original: GERMAN }],
  ['Oil Tide', 'Hamad Aziz', ['USOIL', 'UKOIL'], 24, 5, 25],
  ['Pacific Drift', 'Ruby Wells', ['AUDUSD', 'NZDUSD', 'AUDNZD'], 30, 6, 12],
  ['Cable Street', 'Tom Ashby', ['GBPUSD', 'EURGBP'], 32, 5, 18],
  ['Nordic Swing', 'Ida Lund', ['EURUSD', 'DE40'], 20, 7, 22],
  ['Blue Hour', 'Noor Saleh', ['EURUSD', 'XAUUSD'], 24, 6, 20, { isProfit: true }],
  ['Breakout Club', 'Marek Dvořák', [...CURRENCIES, 'US500'], 36, 5, 28],
  ['Carry On', 'Bea Ortega', ['AUDJPY', 'NZDJPY'], 14, 7, 8],
  ['Silver Lining', 'Finn Murphy', ['XAGUSD'], 18, 5, 15],
  ['Three Pairs', 'Yara Costa', ['EURUSD', 'USDCHF', 'USDCAD'], 30, 6, 16],
  ['Night Shift', 'Pavel Orlov', ['US100', 'JP225'], 22, 6, 24],
  ['Small Steps', 'Aisha Bello', ['EURUSD'], 40, 6, 5, { isRecommended: true }],
  ['Momentum Lab', 'Victor Hahn', [...INDICES, 'BTCUSD'], 26, 4, 45],
  ['The Patient One', 'Rosa Lehmann', ['XAUUSD', 'EURUSD'], 10, 9, 50],
  ['Swiss Clock', 'Jonas Egli', ['USDCHF', 'EURCHF', 'GBPCHF'], 28, 6, 15, { isProfit: true }],
  ['Deep Liquidity', 'Mina Park', CURRENCIES, 34, 6, 19],
  ['Coin and Gold', 'Diego Vela', ['BTCUSD', 'XAUUSD'], 20, 5, 33],
  ['First Light', 'Hana Sato', ['USDJPY', 'JP225'], 24, 7, 21],
];

export const SIGNAL_SEEDS: SignalSeed[] = ROWS.map(
  ([name, publisher, symbols, deals, skill, price, details]) => ({
    name,
    publisher,
    symbols,
    deals,
    skill,
    price,
    ...details,
  }),
);

/** Of the member whose publications can be looked at. */
export const OWN_SEED: SignalSeed = {
  name: 'Euro and Gold',
  publisher: '',
  symbols: ['EURUSD', 'XAUUSD'],
  deals: 30,
  skill: 7,
  price: 25,
};
