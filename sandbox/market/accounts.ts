import type { OpenOrderRecord } from '../../src/core/trading/types';
import type { Member } from '../broker';

/** A member's account on one of the trade servers. */
export interface TradingAccount {
  memberId: number;
  /** With this id the member makes it the current one. */
  ext_id: number;
  loginid: number;
  server_id: number;
  server_name: string;
  mt_type: 'MT4' | 'MT5';
  currency: 'USD' | 'USC';
  /** 1 live, 0 demo. */
  real: 0 | 1;
  account_name: string;
  isCurrent: boolean;
  balance: number;
  credit: number;
  positions: OpenOrderRecord[];
  pending: OpenOrderRecord[];
}

const LIVE = { server_id: 101, server_name: 'GPW-Rmfr_1', mt_type: 'MT5', real: 1 } as const;
const DEMO = { server_id: 102, server_name: 'QEL-Demo_4', mt_type: 'MT4', real: 0 } as const;

/** A live account in dollars, one in cents and a demo one, as far as the member has any. */
export const seedAccounts = (members: Member[]): TradingAccount[] =>
  members.flatMap((member) => {
    const accounts = [
      member.hasRealAccount && { ...LIVE, currency: 'USD' as const, name: 'Main', balance: 10_000 },
      member.hasRealAccount && {
        ...LIVE,
        currency: 'USC' as const,
        name: 'Cent',
        balance: 500_000,
      },
      member.hasDemoAccount && {
        ...DEMO,
        currency: 'USD' as const,
        name: 'Demo',
        balance: 100_000,
      },
    ];
    return accounts
      .filter((account) => account !== false)
      .map(({ name, ...account }, index) => ({
        ...account,
        memberId: member.id,
        ext_id: member.id * 10 + index,
        loginid: 8_000_000 + member.id * 10 + index,
        account_name: name,
        isCurrent: index === 0,
        credit: 0,
        positions: [],
        pending: [],
      }));
  });
