import type { TradingAccountRecord } from '@/core/trading/types';

const isCurrent = (account: TradingAccountRecord) => Number(account.default) || 0;

/** The platform's accounts as the tabs show them, the current one first. */
export function sortAccounts(accounts: readonly TradingAccountRecord[]) {
  const select = (isMeant: (real: number, status: number) => boolean) =>
    accounts.filter(({ real, status }) => isMeant(Number(real), Number(status)));
  const currentFirst = (list: TradingAccountRecord[]) =>
    [...list].sort((a, b) => isCurrent(b) - isCurrent(a));
  return {
    live: currentFirst(select((real, status) => real === 1 && status === 1)),
    demo: currentFirst(select((real, status) => real === 0 && status !== 2)),
    archived: select((_real, status) => status === 2),
  };
}
