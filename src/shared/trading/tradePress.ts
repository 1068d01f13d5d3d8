import { failureMessage, isLoginExpired, isTold } from '@/core/http/envelope';
import { i18n } from '@/core/i18n';
import { createObservable } from '@/core/observable';
import { getToastMessages } from '@/core/texts';
import { Toast } from '@/core/toast';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { MtAccount } from '@/core/trading/types';
import { store } from '@/store';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';
import { webSocketManager } from '@/store/trading/webSocketManager';

import { beginPressLife, PressEnd, type End, type PressLife } from './pressLife';
import { findBar, type TradeQuestion } from './tradeBars';

/** What the member wants with a press. */
export interface Wish {
  /**
   * Opening an order needs an open socket, without which nobody sees the prices. Closing has a
   * connection that rests try again at once. Of a change, such as a reversal, nobody knows what it would
   * mean later.
   */
  aim: 'open' | 'close' | 'change';
  /** Whether an order goes out. Otherwise a form or a question opens. */
  isOrder: boolean;
  /** What the server is asked first; nothing where that was done before. */
  asks: readonly TradeQuestion[];
  /** Sends the order, and ends with its answer; or opens what the press leads to. */
  act: (account: MtAccount | null) => unknown;
}

/** The orders that a button is about, by their tickets. */
export type Tickets = readonly number[];
/** An order that is yet to be opened has no ticket. */
export const NEW_ORDER: Tickets = [0];

interface Press {
  tickets: Tickets;
  /** Tells the buttons apart. */
  button: string;
  life: PressLife;
}

/** Those that have not come to their end. */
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

/** The latest press that leads to a form or a question: of two only its own opens. */
let leading: PressLife | undefined;

/** Waits until the gateway takes orders, or will not for now: the order itself says so then. */
async function reachGateway(): Promise<void> {
  const isOpening = webSocketManager.getConnectionState() < 2;
  if (isOpening) await webSocketManager.whenServing().catch(() => {});
}

const TOO_LATE = 'order:tradeMessage.tooLate';

/** What the member reads of an order, or of a form or a question, that a press does not lead to. */
const WORDS = {
  late: [TOO_LATE, TOO_LATE],
  left: [TOO_LATE, undefined],
  switched: ['order:accountSwitch.underWay', undefined],
  signedOut: [undefined, undefined],
  dropped: [undefined, undefined],
} as const satisfies Record<End, unknown>;

function tellWhyNot(failure: unknown, isOrder: boolean): void {
  if (failure instanceof PressEnd) {
    const word = WORDS[failure.why][isOrder ? 0 : 1];
    if (word) Toast.error(i18n.t(word));
  } else if (!isLoginExpired(failure) && !isTold(failure)) {
    Toast.error(failureMessage(failure) ?? getToastMessages().SYSTEM_BUSY);
  }
}

/**
 * Takes a press to where its order goes out, or its form opens: the server is asked who may trade, and
 * an order waits for the gateway. False when it does not get there, which the member has read by then.
 */
async function isCleared(life: PressLife, { isOrder, asks }: Wish): Promise<boolean> {
  try {
    const bar = await findBar(life, asks);
    bar?.();
    if (bar) return false;
    if (isOrder) await life.within(reachGateway());
    return isOrder || !life.isCovered();
  } catch (failure) {
    tellWhyNot(failure, isOrder);
    return false;
  } finally {
    life.stopWatching();
  }
}

/** Follows a press to its end: nothing is sent later, nor twice, nor for another account. */
export async function followPress(tickets: Tickets, button: string, wish: Wish): Promise<void> {
  const { aim, isOrder, act } = wish;
  if (findPress(tickets)) return;
  if (aim === 'open' && isOrder && !webSocketManager.isConnected()) return;
  if (aim === 'close') webSocketManager.retryNow();

  const life = beginPressLife();
  const press = { tickets, button, life };
  if (!isOrder) {
    leading?.end('dropped');
    leading = life;
  }
  presses.set([...presses.get(), press]);
  try {
    if (await isCleared(life, wish)) await act(life.account);
  } finally {
    presses.set(presses.get().filter((one) => one !== press));
  }
}

/** Ends what a button has begun, unless its order has gone out. */
export const dropPress = (button: string): void =>
  presses.get().forEach((press) => press.button === button && press.life.end('dropped'));
