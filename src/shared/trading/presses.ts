import { createObservable } from '@/core/observable';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import { store } from '@/store';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';

import type { PressLife } from './pressLife';

/** The orders that a button is about. */
export type Tickets = readonly number[];
/** An order that is yet to be opened has no ticket. */
export const NEW_ORDER: Tickets = [0];

interface Press {
  tickets: Tickets;
  /** Tells the buttons apart. */
  button: string;
  life: PressLife;
}

/** The presses that have not come to their end: of those on one order the first alone counts. */
export const presses = createObservable<readonly Press[]>([]);

/** The press that one of these orders of the current account is busy with. */
export const findPress = (tickets: Tickets): Press | undefined =>
  presses
    .get()
    .find(
      (press) =>
        press.tickets.some((ticket) => tickets.includes(ticket)) &&
        isSameTradingAccount(press.life.account, selectDefaultAccount(store.getState())),
    );

/** Keeps the orders of a press busy until the way to free them is called. */
export function addPress(press: Press): () => void {
  presses.set([...presses.get(), press]);
  return () => presses.set(presses.get().filter((one) => one !== press));
}

/** Ends what a button has begun, unless its order has gone out. */
export const dropPress = (button: string): void =>
  presses.get().forEach((press) => press.button === button && press.life.end('dropped'));
