import type { ExternalExchange } from '../../src/core/api/accountApi';

/** A group that accounts are opened in. */
interface AccountGroup {
  currencies: string[];
  leverages: number[];
  /** What has to be paid in before it may trade, in dollars. */
  minDeposit: number;
}

export interface TradeServer {
  id: number;
  name: string;
  /** The name that members see. */
  title: string;
  real: 0 | 1;
  mt_type: 'MT4' | 'MT5';
  groups: Record<string, AccountGroup>;
}

const standard = (...currencies: string[]): AccountGroup => ({
  currencies,
  leverages: [100, 200, 400, 500],
  minDeposit: 100,
});
const CENT = { currencies: ['USC'], leverages: [100, 1000], minDeposit: 10 };
const RAW = { currencies: ['USD'], leverages: [100, 200], minDeposit: 300 };

/** The first live and the first demo one are preselected. */
export const SERVERS: TradeServer[] = [
  {
    id: 101,
    name: 'GPW-Rmfr_1',
    title: 'Live 1',
    real: 1,
    mt_type: 'MT5',
    groups: { Standard: standard('USD', 'EUR', 'JPY'), Cent: CENT, Raw: RAW },
  },
  {
    id: 102,
    name: 'QEL-Demo_4',
    title: 'Demo 4',
    real: 0,
    mt_type: 'MT4',
    groups: { Standard: standard('USD', 'EUR') },
  },
  {
    id: 103,
    name: 'GPW-Rmfr_2',
    title: 'Live 2',
    real: 1,
    mt_type: 'MT4',
    groups: { Standard: standard('USD') },
  },
  {
    id: 104,
    name: 'QEL-Demo_5',
    title: 'Demo 5',
    real: 0,
    mt_type: 'MT5',
    groups: { Standard: standard('USD', 'JPY'), Cent: CENT },
  },
];

/** The trade servers of other brokers. */
export const EXCHANGES: ExternalExchange[] = [
  { id: 901, name: 'ContosoMarkets-Live', type: 'MT5' },
  { id: 902, name: 'ContosoMarkets-Live2', type: 'MT4' },
  { id: 903, name: 'FabrikamFX-Real', type: 'MT4' },
  { id: 904, name: 'LitwareTrade-Server', type: 'MT5' },
];
