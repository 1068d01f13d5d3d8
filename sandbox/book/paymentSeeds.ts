import type { Member } from '../broker';
import { isClient } from '../clients';

import type { Account, Movement, State } from './records';

import type { Book } from './index';

const MINUTE = 60 * 1000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** How long a clerk has taken. */
const REVIEW = 5 * HOUR;

/** What has become of one payment after the other. */
const STATES: State[] = ['done', 'done', 'waiting', 'done', 'done', 'refused', 'done'];

/** Of a client's first deposit. */
const BONUS = 0.2;

/** What clients have paid and been paid since their first deposit, counted back from the start. */
export function seedPayments(book: Book, members: Member[], start: number): void {
  let count = 0;

  function pay(kind: Movement['kind'], days: number, dollars: number, account: Account): void {
    const state = STATES[count % STATES.length]!;
    const isWaiting = state === 'waiting';
    // Not all at one time of day, and some today.
    const age = isWaiting ? (count % 20) * HOUR : days * DAY + REVIEW;
    const requestedAt = start - age - (5 + ((count * 37) % 240)) * MINUTE;
    count++;
    const { currency } = account;
    const outside = { amount: dollars, currency: 'USD' };
    const inside = { account, amount: book.rates.convert(dollars, 'USD', currency), currency };
    const [from, to] = kind === 'withdrawal' ? [inside, outside] : [outside, inside];
    book.write<Movement>({
      kind,
      state,
      from,
      to,
      fee: 0,
      rate: book.rates.rate(from.currency, to.currency),
      requestedAt,
      decidedAt: isWaiting ? undefined : requestedAt + REVIEW,
    });
  }

  for (const [index, client] of members.filter(isClient).entries()) {
    const [account] = book.accountsOf(client);
    const first = book.firstDeposit(client);
    if (!account || !first) continue;
    if (index % 2 === 0) pay('bonus', 38 - (index % 9), first.from.amount * BONUS, account);
    if (index % 3 > 0) pay('deposit', (index * 7) % 31, 150 + 50 * (index % 12), account);
    if (index % 3 < 2) pay('withdrawal', (index * 5) % 27, 80 + 35 * (index % 9), account);
  }
}
