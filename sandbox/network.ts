import { Decimal } from 'decimal.js';

import type { Account, Deal } from './book/records';
import type { Member } from './broker';
import { isCopier, isInvestor, isScalper } from './clients';
import type { Services } from './reply';

/** Dollars for each lot that a client of the first, second or third level trades. */
const COMMISSION = [6, 2, 1];

/** Who has made a client's trade: the client, a copy of somebody's signal, or their manager. */
export const SOURCE = { TRADING: 0, COPY: 1, MANAGED: 2 } as const;
export type Source = (typeof SOURCE)[keyof typeof SOURCE];

/** The part of the lots that copies and managed money have in a trade. */
const SHARE = 0.5;

/** A trade that counts for a client. Where others have made it, the account is theirs. */
export interface ClientTrade {
  deal: Deal;
  client: Member;
  source: Source;
  /** In hundreds of dollars, so that what the app shows adds up to the last digit. */
  millions: number;
}

/** What one trade has earned a member above whoever it counts for. */
export interface Earning extends ClientTrade {
  /** Of the client below the member: 1 came through the member. */
  level: number;
  /** In cents, for the same reason. */
  amount: number;
}

export const formulaOf = ({ deal, level }: Pick<Earning, 'deal' | 'level'>): string =>
  `${deal.lots} × ${COMMISSION[level - 1]} USD`;

export const sum = (values: number[]): number => Decimal.sum(0, ...values).toNumber();

/** Who has brought whom, and what that earns them: one truth for members and introducing brokers. */
export function createNetwork({
  broker,
  book,
  market,
}: Pick<Services, 'broker' | 'book' | 'market'>) {
  const { members } = broker;

  const broughtBy = (parents: Member[]): Member[] =>
    members.filter(({ parent_id }) => parents.some(({ id }) => id === parent_id));

  /** The clients of a member by their level, the first one first. */
  function levelsOf(member: Member): Member[][] {
    const levels: Member[][] = [];
    for (let last = [member]; levels.length < COMMISSION.length; levels.push(last)) {
      last = broughtBy(last);
    }
    return levels;
  }

  /** Everybody below a member, nearest first. */
  const everybodyBelow = (member: Member) =>
    levelsOf(member).flatMap((clients, index) =>
      clients.map((client) => ({ client, level: index + 1 })),
    );

  const millionsOf = (deal: Deal): number =>
    new Decimal(market.worthOf(deal)).div(1e6).toDecimalPlaces(4).toNumber();

  const firstAccountOf = (find: (member: Member) => boolean): Account | undefined => {
    const member = members.find(find);
    return member && book.accountsOf(member)[0];
  };

  /** The account of somebody else that also trades for a client. */
  function signalOf(client: Member): [account: Account | undefined, source: Source] | undefined {
    if (isCopier(client)) {
      return [firstAccountOf(({ email }) => email === 'trader@demo.example'), SOURCE.COPY];
    }
    return isInvestor(client) ? [firstAccountOf(isScalper), SOURCE.MANAGED] : undefined;
  }

  /** All that counts for a client, the newest first. Nobody earns with play money or elsewhere. */
  function tradesOf(client: Member): ClientTrade[] {
    const [signal, shared = SOURCE.TRADING] = signalOf(client) ?? [];
    return book
      .deals()
      .flatMap((deal): Omit<ClientTrade, 'millions'>[] => {
        const { account } = deal;
        if (account === signal) {
          return [{ client, source: shared, deal: { ...deal, lots: deal.lots * SHARE } }];
        }
        if (account.memberId !== client.id || !account.real || account.kind === 'external') {
          return [];
        }
        return [{ client, deal, source: account.kind === 'copy' ? SOURCE.COPY : SOURCE.TRADING }];
      })
      .sort(({ deal: a }, { deal: b }) => b.closedAt - a.closedAt || b.id - a.id)
      .map((trade) => ({ ...trade, millions: millionsOf(trade.deal) }));
  }

  /** What a client has earned a member so many levels above, the newest first. */
  const earningsFrom = (client: Member, level: number): Earning[] =>
    tradesOf(client).map((trade) => ({
      ...trade,
      level,
      amount: book.rates.round(new Decimal(trade.deal.lots).times(COMMISSION[level - 1]!), 'USD'),
    }));

  return {
    broughtBy,
    levelsOf,
    everybodyBelow,
    tradesOf,
    earningsFrom,
    /** All that a member has earned with those below. */
    earningsOf: (member: Member): Earning[] =>
      everybodyBelow(member).flatMap(({ client, level }) => earningsFrom(client, level)),
  };
}

export type Network = ReturnType<typeof createNetwork>;
