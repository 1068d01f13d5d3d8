import { Decimal } from 'decimal.js';

import type { Deal } from './book/records';
import type { Member } from './broker';
import type { Services } from './reply';

/** Dollars for each lot that a client of the first, second or third level trades. */
export const COMMISSION = [6, 2, 1];

/** What one trade has earned a member above whoever made it. */
export interface Earning {
  deal: Deal;
  client: Member;
  /** Of the client below the member: 1 came through the member. */
  level: number;
  /** In cents and hundreds of dollars, so that what the app shows adds up to the last digit. */
  amount: number;
  millions: number;
}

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

  /** What a client has earned a member so many levels above, the newest first. */
  const earningsFrom = (client: Member, level: number): Earning[] =>
    book
      .deals()
      .filter(({ account }) => account.memberId === client.id && account.real)
      .sort((a, b) => b.closedAt - a.closedAt || b.id - a.id)
      .map((deal) => ({
        deal,
        client,
        level,
        amount: book.rates.round(new Decimal(deal.lots).times(COMMISSION[level - 1]!), 'USD'),
        millions: millionsOf(deal),
      }));

  return {
    broughtBy,
    levelsOf,
    everybodyBelow,
    millionsOf,
    earningsFrom,
    /** All that a member has earned with those below. */
    earningsOf: (member: Member): Earning[] =>
      everybodyBelow(member).flatMap(({ client, level }) => earningsFrom(client, level)),
  };
}

export type Network = ReturnType<typeof createNetwork>;
