import type { Numeric } from './types';

/** An account as any record names it: lists, reports and the gateway each have their own way. */
export interface AccountKey {
  loginid?: Numeric | null;
  server_id?: Numeric | null;
  server_name?: string | null;
  exchange_name?: string | null;
}

/** Two servers may each have given the same login. */
function isSameServer(a: AccountKey, b: AccountKey): boolean {
  const [idOfA, idOfB] = [Number(a.server_id), Number(b.server_id)];
  if (idOfA && idOfB) return idOfA === idOfB;
  return (a.server_name || a.exchange_name || '') === (b.server_name || b.exchange_name || '');
}

/** Whether two records speak of one trading account. */
export const isSameTradingAccount = (
  a: AccountKey | null | undefined,
  b: AccountKey | null | undefined,
): boolean =>
  String(a?.loginid ?? '') === String(b?.loginid ?? '') && isSameServer(a ?? {}, b ?? {});
