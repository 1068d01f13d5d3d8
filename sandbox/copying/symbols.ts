import type { SymbolMatchRules } from '../../src/core/api/followSetupApi';
import type { Account } from '../book/records';

/** A trade server that calls symbols something else than the market does. */
const OWN_NAMES: Record<number, { suffix: string; names: Record<string, string> } | undefined> = {
  103: { suffix: '.m', names: { XAUUSD: 'GOLD', XAGUSD: 'SILVER' } },
};

type Server = Pick<Account, 'server_id'>;

export function nameOn({ server_id }: Server, symbol: string): string {
  const server = OWN_NAMES[server_id];
  return server ? (server.names[symbol] ?? symbol + server.suffix) : symbol;
}

export const suffixesOn = ({ server_id }: Server): string[] => {
  const server = OWN_NAMES[server_id];
  return server ? [server.suffix] : [];
};

/** What the rules of a copy make of a symbol's name on the signal's server. */
export function matchOf(name: string, rules: Partial<SymbolMatchRules> = {}): string {
  const exact = rules.symbols?.[name];
  if (exact) return exact;
  const [base = name] = name.split('.');
  const suffix = name.slice(base.length);
  const other = suffix ? rules.suffixs?.[suffix] : rules.mysuffix;
  return base + (other ?? suffix);
}
