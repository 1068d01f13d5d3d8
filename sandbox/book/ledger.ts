import { Decimal } from 'decimal.js';

import type { Rates } from './rates';
import type { Account, Deal, Entry, Movement, Side } from './records';

/** A record before it has its number. */
type Draft<Record> = Omit<Record, 'id'> & { id?: number };

const isDeal = (entry: Entry): entry is Deal => entry.kind === 'deal';

const touches = (entry: Entry, account: Account): boolean =>
  isDeal(entry)
    ? entry.account === account
    : entry.from.account === account || entry.to.account === account;

/** What an entry has changed on an account by a time: its balance, or its credit. */
function changeOf(entry: Entry, account: Account, time: number, isCredit: boolean): Decimal.Value {
  if (isDeal(entry)) {
    if (isCredit || entry.account !== account || entry.closedAt > time) return 0;
    return Decimal.sum(entry.profit, entry.interest, entry.commission);
  }
  const { kind, state, requestedAt, decidedAt = requestedAt, from, to } = entry;
  if (state === 'refused' || (kind === 'bonus') !== isCredit) return 0;
  // What leaves is gone from its request on, or it could leave twice.
  const left = from.account === account && requestedAt <= time ? from.amount : 0;
  const come = to.account === account && state === 'done' && decidedAt <= time ? to.amount : 0;
  return new Decimal(come).minus(left);
}

/** All that has happened to money. Balances are nothing but its sums. */
export function createLedger({ round }: Rates, now: () => number) {
  const entries = new Map<number, Entry>();
  const listeners = new Set<(entry: Entry) => void>();
  let lastId = 700_000;

  const roundSide = (side: Side): Side => ({ ...side, amount: round(side.amount, side.currency) });
  function rounded(entry: Entry): Entry {
    if (!isDeal(entry)) {
      const { from, to, fee } = entry;
      const { currency } = from;
      return { ...entry, from: roundSide(from), to: roundSide(to), fee: round(fee, currency) };
    }
    const { profit, interest, commission, account } = entry;
    return {
      ...entry,
      profit: round(profit, account.currency),
      interest: round(interest, account.currency),
      commission: round(commission, account.currency),
    };
  }
  const sum = (account: Account, time: number, isCredit: boolean): number =>
    [...entries.values()]
      .filter((entry) => touches(entry, account))
      .reduce<Decimal>(
        (total, entry) => total.plus(changeOf(entry, account, time, isCredit)),
        new Decimal(0),
      )
      .toNumber();

  return {
    /** The only way to change a balance. An entry with a number takes the place of the old one. */
    write<Written extends Entry>(draft: Draft<Written>): Written {
      const entry = rounded({ ...draft, id: draft.id ?? ++lastId } as Written) as Written;
      entries.set(entry.id, entry);
      for (const listener of listeners) listener(entry);
      return entry;
    },
    onWrite: (listener: (entry: Entry) => void): void => void listeners.add(listener),
    balanceOf: (account: Account, time = now()): number => sum(account, time, false),
    creditOf: (account: Account, time = now()): number => sum(account, time, true),
    /** In the order of their writing. */
    deals: (): Deal[] => [...entries.values()].filter(isDeal),
    movements: (): Movement[] =>
      [...entries.values()].filter((entry): entry is Movement => !isDeal(entry)),
  };
}
