import type { TradingSessions } from '../../src/core/trading/types';

/** What holds for all symbols of a type. */
interface Rules {
  contractSize: number;
  minLots: number;
  maxLots: number;
  lotStep: number;
  /** Points that a stop must keep from the price. */
  stopLevel: number;
  leverage: number;
  /** The share of its price by which it moves in a day. */
  volatility: number;
  /** The share of its value that a trade costs. */
  commission?: number;
  sessions: TradingSessions;
}

/** A symbol that the sandbox trades, with the rules of its trade server. */
export interface Instrument extends Rules {
  id: number;
  symbol: string;
  description: string;
  type: string;
  digits: number;
  /** The bid at the start. */
  price: number;
  /** Points between bid and ask. */
  spread: number;
  /** The currency of its price, in which profits arise. */
  profitCurrency: string;
  marginCurrency: string;
}

const week = (weekday: TradingSessions[0], friday = weekday): TradingSessions => ({
  0: [],
  1: weekday,
  2: weekday,
  3: weekday,
  4: weekday,
  5: friday,
  6: [],
});
const AROUND_THE_CLOCK = [{ open: '00:00', close: '24:00' }];
const ALWAYS = { ...week(AROUND_THE_CLOCK), 0: AROUND_THE_CLOCK, 6: AROUND_THE_CLOCK };
const WITH_A_BREAK = week([{ open: '01:00', close: '23:59' }], [{ open: '01:00', close: '23:00' }]);

const lots = (contractSize: number, lotStep: number, stopLevel: number, leverage: number) => ({
  contractSize,
  minLots: lotStep,
  maxLots: lotStep * 10_000,
  lotStep,
  stopLevel,
  leverage,
});

const RULES: Record<string, Rules> = {
  Forex: {
    volatility: 0.005,
    ...lots(100_000, 0.01, 20, 200),
    sessions: week([{ open: '00:00', close: '24:00' }], [{ open: '00:00', close: '23:00' }]),
  },
  Metals: { volatility: 0.011, ...lots(100, 0.01, 30, 100), sessions: WITH_A_BREAK },
  Energies: { volatility: 0.02, ...lots(1000, 0.01, 10, 50), sessions: WITH_A_BREAK },
  Indices: { volatility: 0.01, ...lots(10, 0.1, 5, 100), sessions: WITH_A_BREAK },
  Shares: {
    volatility: 0.017,
    commission: 0.001,
    ...lots(1, 1, 0, 5),
    sessions: week([{ open: '16:30', close: '23:00' }]),
  },
  Crypto: { volatility: 0.03, ...lots(1, 0.01, 0, 10), sessions: ALWAYS },
};

type Row = [symbol: string, name: string, digits: number, price: number, spread: number];
const forex = (pairs: [string, number, number][]): Row[] =>
  pairs.map(([pair, price, spread]) => [
    pair,
    `${pair.slice(0, 3)} / ${pair.slice(3)}`,
    pair.endsWith('JPY') ? 3 : 5,
    price,
    spread,
  ]);

const ROWS: Record<string, Row[]> = {
  Forex: forex([
    ['EURUSD', 1.1, 12],
    ['GBPUSD', 1.27, 15],
    ['USDJPY', 151.2, 14],
    ['USDCHF', 0.905, 16],
    ['USDCAD', 1.362, 17],
    ['AUDUSD', 0.655, 14],
    ['NZDUSD', 0.601, 18],
    ['EURGBP', 0.8565, 15],
    ['EURJPY', 164.1, 18],
    ['EURCHF', 0.9795, 19],
    ['EURAUD', 1.652, 24],
    ['EURCAD', 1.481, 24],
    ['GBPJPY', 191.6, 25],
    ['GBPCHF', 1.1436, 28],
    ['GBPAUD', 1.929, 30],
    ['AUDJPY', 99.4, 20],
    ['AUDCAD', 0.892, 22],
    ['AUDNZD', 1.09, 24],
    ['CADJPY', 110.8, 22],
    ['CHFJPY', 167.5, 24],
    ['NZDJPY', 91.1, 24],
    ['USDSGD', 1.349, 30],
    ['USDCNH', 7.245, 60],
    ['USDMXN', 16.72, 400],
  ]),
  Metals: [
    ['XAUUSD', 'Gold', 2, 2350, 25],
    ['XAGUSD', 'Silver', 3, 27.8, 25],
    ['XPTUSD', 'Platinum', 2, 945, 300],
    ['XAUEUR', 'Gold in euros', 2, 2165, 45],
  ],
  Energies: [
    ['USOIL', 'Crude oil WTI', 2, 82.4, 4],
    ['UKOIL', 'Crude oil Brent', 2, 86.9, 4],
    ['NGAS', 'Natural gas', 3, 2.185, 6],
  ],
  Indices: [
    ['US30', 'Wall Street 30', 1, 39120, 25],
    ['US500', 'US 500', 1, 5210.5, 5],
    ['US100', 'US Tech 100', 1, 18210, 14],
    ['DE40', 'Germany 40', 1, 18090, 12],
    ['UK100', 'UK 100', 1, 7950, 12],
    ['FR40', 'France 40', 1, 8120, 13],
    ['JP225', 'Japan 225', 0, 39450, 9],
    ['HK50', 'Hong Kong 50', 0, 16720, 7],
    ['AUS200', 'Australia 200', 1, 7780, 14],
  ],
  Shares: [
    ['NORTHWIND', 'Northwind Traders', 2, 184.2, 6],
    ['CONTOSO', 'Contoso', 2, 412.6, 12],
    ['FABRIKAM', 'Fabrikam Motors', 2, 171.4, 8],
    ['LITWARE', 'Litware', 2, 27.35, 2],
    ['TAILSPIN', 'Tailspin Toys', 2, 63.1, 4],
    ['WINGTIP', 'Wingtip Toys', 2, 98.75, 5],
    ['ADATUM', 'A. Datum', 2, 880, 40],
    ['PROSEWARE', 'Proseware', 2, 505.3, 20],
  ],
  Crypto: [
    ['BTCUSD', 'Bitcoin', 2, 66250, 1800],
    ['ETHUSD', 'Ethereum', 2, 3310, 150],
    ['LTCUSD', 'Litecoin', 2, 98.4, 20],
    ['XRPUSD', 'Ripple', 5, 0.6142, 120],
    ['BCHUSD', 'Bitcoin Cash', 2, 604, 90],
    ['SOLUSD', 'Solana', 2, 182.3, 25],
    ['ADAUSD', 'Cardano', 5, 0.5821, 110],
    ['DOGEUSD', 'Dogecoin', 5, 0.1874, 40],
    ['DOTUSD', 'Polkadot', 3, 8.62, 12],
    ['LINKUSD', 'Chainlink', 3, 17.9, 20],
    ['AVAXUSD', 'Avalanche', 3, 47.3, 40],
    ['UNIUSD', 'Uniswap', 3, 10.42, 20],
  ],
};

/** Indices follow their home market's currency; the rest names it in its symbol or trades in dollars. */
const HOME_CURRENCIES: Record<string, string | undefined> = {
  DE40: 'EUR',
  FR40: 'EUR',
  UK100: 'GBP',
  JP225: 'JPY',
  HK50: 'HKD',
  AUS200: 'AUD',
};

export const INSTRUMENTS: Instrument[] = Object.entries(ROWS)
  .flatMap(([type, rows]) =>
    rows.map(([symbol, description, digits, price, spread]): Omit<Instrument, 'id'> => {
      const hasPair = type === 'Forex' || type === 'Metals';
      const profitCurrency = hasPair ? symbol.slice(3) : (HOME_CURRENCIES[symbol] ?? 'USD');
      const rules = RULES[type];
      if (!rules) throw new Error(`No rules for ${type}`);
      return {
        ...rules,
        ...(symbol === 'XAGUSD' && { contractSize: 5000 }),
        symbol,
        description,
        type,
        digits,
        price,
        spread,
        profitCurrency,
        marginCurrency: type === 'Forex' ? symbol.slice(0, 3) : profitCurrency,
      };
    }),
  )
  .map((instrument, index) => ({ id: index + 1, ...instrument }));
