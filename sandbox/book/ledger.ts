import { Decimal } from 'decimal.js';

import type { Rates } from './rates';
import type { Account, Deal, Entry, Movement, Side } from './records';

/** A record before it has its number. */
type Draft<Record> = Omit<Record, 'id'> & { id?: number };

export const isDeal = (entry: Entry): entry is Deal => entry.kind === 'deal';

export const accountsIn = (entry: Entry): Account[] =>
  isDeal(entry)
    ? [entry.account]
    : [entry.from.account, entry.to.account].filter((account) => account !== undefined);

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
  const entriesByAccount = new Map<Account, Map<number, Entry>>();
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
  const entriesOf = (account: Account): Map<number, Entry> => {
    const known = entriesByAccount.get(account) ?? new Map<number, Entry>();
    entriesByAccount.set(account, known);
    return known;
  };
  const list = (account?: Account): Entry[] => [
    ...(account ? entriesOf(account) : entries).values(),
  ];
  /** Of several entries at one moment only those up to `last` count. */
  const sum = (account: Account, time: number, isCredit: boolean, last = Infinity): number =>
    list(account)
      .reduce<Decimal>(
        (total, entry) =>
          total.plus(changeOf(entry, account, entry.id > last ? time - 1 : time, isCredit)),
        new Decimal(0),
      )
      .toNumber();

  return {
    /** The only way to change a balance. An entry with a number takes the place of the old one. */
    write<Written extends Entry>(draft: Draft<Written>): Written {
      const entry = rounded({ ...draft, id: draft.id ?? ++lastId } as Written) as Written;
      const old = entries.get(entry.id);
      for (const account of old ? accountsIn(old) : []) entriesOf(account).delete(entry.id);
      entries.set(entry.id, entry);
      for (const account of accountsIn(entry)) entriesOf(account).set(entry.id, entry);
      for (const listener of listeners) listener(entry);
      return entry;
    },
    onWrite: (listener: (entry: Entry) => void): void => void listeners.add(listener),
    balanceOf: (account: Account, time = now(), last?: number): number =>
      sum(account, time, false, last),
    creditOf: (account: Account, time = now(), last?: number): number =>
      sum(account, time, true, last),
    /** In the order of their writing; those of one account if it is given. */
    deals: (account?: Account): Deal[] => list(account).filter(isDeal),
    movements: (account?: Account): Movement[] => list(account).filter((entry) => !isDeal(entry)),
  };
}
