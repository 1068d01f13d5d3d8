import { Decimal } from 'decimal.js';

import type { Account, Deal } from './book/records';
import type { Member } from './broker';
import { isCopier, isInvestor, isScalper } from './clients';
import { invitersOf } from './invitations';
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

  const copied = firstAccountOf(({ email }) => email === 'trader@demo.example');
  const managed = firstAccountOf(isScalper);

  /** Who has made a client's trade, if it is one. Nobody earns with play money or elsewhere. */
  function sourceOf({ account }: Deal, client: Member): Source | undefined {
    if (account === copied && isCopier(client)) return SOURCE.COPY;
    if (account === managed && isInvestor(client)) return SOURCE.MANAGED;
    const isOwn = account.memberId === client.id && account.real && account.kind !== 'external';
    if (!isOwn) return undefined;
    return account.kind === 'copy' ? SOURCE.COPY : SOURCE.TRADING;
  }

  /** What a deal is for a client, as a list of one or none. */
  function tradeOf(deal: Deal, client: Member): ClientTrade[] {
    const source = sourceOf(deal, client);
    if (source === undefined) return [];
    const isOwn = deal.account.memberId === client.id;
    const part = isOwn ? deal : { ...deal, lots: deal.lots * SHARE };
    return [{ client, source, deal: part, millions: millionsOf(part) }];
  }

  /** All that counts for a client, the newest first. */
  const tradesOf = (client: Member): ClientTrade[] =>
    book
      .deals()
      .flatMap((deal) => tradeOf(deal, client))
      .sort(({ deal: a }, { deal: b }) => b.closedAt - a.closedAt || b.id - a.id);

  const earningOn = (trade: ClientTrade, level: number): Earning => ({
    ...trade,
    level,
    amount: book.rates.round(new Decimal(trade.deal.lots).times(COMMISSION[level - 1]!), 'USD'),
  });

  /** What a client has earned a member so many levels above, the newest first. */
  const earningsFrom = (client: Member, level: number): Earning[] =>
    tradesOf(client).map((trade) => earningOn(trade, level));

  return {
    broughtBy,
    levelsOf,
    everybodyBelow,
    tradesOf,
    earningsFrom,
    /** All that a member has earned with those below. */
    earningsOf: (member: Member): Earning[] =>
      everybodyBelow(member).flatMap(({ client, level }) => earningsFrom(client, level)),
    /** All that a deal earns, and whom. */
    earningsOn: (deal: Deal): (Earning & { receiver: Member })[] =>
      members
        .filter((client) => client.parent_id && sourceOf(deal, client) !== undefined)
        .flatMap((client) => tradeOf(deal, client))
        .flatMap((trade) =>
          invitersOf(members, trade.client)
            .slice(0, COMMISSION.length)
            .map((receiver, index) => ({ ...earningOn(trade, index + 1), receiver })),
        ),
  };
}

export type Network = ReturnType<typeof createNetwork>;
