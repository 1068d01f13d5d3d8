import type { FollowFamily } from '../../src/core/api/followSignalsApi';
import { createActors, FIRST_DAY } from '../actors';
import type { Account } from '../book/records';
import type { Broker, Member } from '../broker';
import type { Market } from '../market';
import { DAY } from '../market/clock';

import { FREE_DAYS } from './fees';
import { sourceOf } from './following';
import { PICTURES, type Copy, type Signal, type Terms } from './records';
import type { SignalSeed } from './signalSeeds';

import type { Copying, Months } from './index';

/** The means to write a past of signals and copies, counted back from the start of the sandbox. */
export function createSeeder(
  copying: Copying,
  broker: Broker,
  market: Market,
  family: FollowFamily = 'follow',
) {
  const { book, past, start } = market;
  const { daysAgo, nextTicket, ...actors } = createActors(broker, market);

  function termsOf({ price, isProfit }: SignalSeed): Terms {
    const monthly = isProfit ? 0 : price;
    return {
      fee_type: isProfit ? 2 : 1,
      fee: monthly,
      season_fee: Math.round(monthly * 2.7),
      half_year_fee: Math.round(monthly * 5),
      year_fee: Math.round(monthly * 9),
      profit_fee: isProfit ? price : 0,
      share1_value: 10,
      share2_value: 5,
      inviteRates: [8, 4],
    };
  }

  function publish(
    publisher: Member,
    account: Account,
    seed: SignalSeed,
    { closedAt, refusal }: { closedAt?: number; refusal?: string } = {},
  ): Signal {
    const { name, symbols, original } = seed;
    const desc = `${name} trades ${symbols.join(', ')}, with a stop on every position and never more than a few at once.`;
    const signal = copying.publish({
      family,
      publisher,
      account,
      profile: {
        name,
        desc,
        ...(original && { ...original, translation: { name, desc } }),
        photo: 1 + (copying.signals.length % PICTURES),
      },
      terms: termsOf(seed),
      isOvert: true,
      isRecommended: !!seed.isRecommended,
      symbols,
      createdAt: daysAgo(FIRST_DAY - 1),
      closedAt,
    });
    book.decide(signal.review.id, refusal ? 'refused' : 'done', refusal);
    return signal;
  }

  /** Copies what the signal has done since, up to an end that lies in the past too. */
  function copy(
    signal: Signal,
    account: Account,
    days: number,
    details: Partial<Copy> = {},
    months: Months = 1,
  ): Copy {
    const member = broker.members.find(({ id }) => id === account.memberId)!;
    const createdAt = daysAgo(days);
    const settings = { direct: 0, follow_times: 0.5, ...details.settings } as const;
    const made = copying.startCopy(
      {
        signal,
        member,
        account,
        createdAt,
        inviters: [],
        ...details,
        settings,
        closedAt: undefined,
      },
      months,
    );
    const end = details.closedAt ?? start;
    while (copying.expiryOf(made) && copying.expiryOf(made) < end) {
      copying.subscribe(made, months, { paidAt: copying.expiryOf(made) });
    }
    for (const deal of book.deals(signal.account)) {
      const { openedAt, closedAt } = deal;
      if (openedAt < createdAt || closedAt > end || !copying.isWanted(made, deal)) continue;
      copying.note(
        made,
        deal,
        openedAt,
        (order) =>
          past.trade(account, { ...order, position: nextTicket(), openedAt, closedAt }).position,
      );
    }
    for (const fee of copying.feesOf(made)) {
      const time = fee.paidAt + FREE_DAYS * DAY;
      if (time < end) copying.settle(fee, time);
    }
    if (details.closedAt) copying.endCopy(made, end);
    return made;
  }

  /** Has what the signal still holds on the account too, but for what found no price. */
  function join(made: Copy, missed: string[] = []): void {
    for (const source of market.positionsOf(made.signal.account).map(sourceOf)) {
      const { symbol, openedAt } = source;
      if (!missed.includes(symbol)) copying.follow(made, source, openedAt);
      else {
        copying.note(made, source, openedAt, () => {
          throw new Error('There was no price in time');
        });
      }
    }
  }

  return { ...actors, daysAgo, publish, copy, join };
}
