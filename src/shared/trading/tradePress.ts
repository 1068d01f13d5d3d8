import { failureMessage, isLoginExpired, isTold } from '@/core/http/envelope';
import { i18n } from '@/core/i18n';
import { getToastMessages } from '@/core/texts';
import { Toast } from '@/core/toast';
import type { MtAccount } from '@/core/trading/types';
import { webSocketManager } from '@/store/trading/webSocketManager';

import { addPress, findPress, type Tickets } from './presses';
import { beginPressLife, PressEnd, type End, type PressLife } from './pressLife';
import { findBar, findToldBar, type TradeQuestion } from './tradeBars';

/** What the member wants with a press. */
export interface Wish {
  /**
   * Opening an order needs an open socket, without which nobody sees the prices. Closing has a
   * connection that rests try again at once. A change, such as a reversal, counts for the order that the
   * member saw: nobody knows what it would mean later.
   */
  aim: 'open' | 'close' | 'change';
  /** Whether an order goes out. Otherwise a form or a question opens. */
  isOrder: boolean;
  /** What the server is asked first; nothing where that was done before. */
  asks: readonly TradeQuestion[];
  /** Sends the order, and ends with its answer; or opens what the press leads to. */
  act: (account: MtAccount | null) => unknown;
}

const TOO_LATE = 'order:tradeMessage.tooLate';
const SWITCHED = 'order:accountSwitch.underWay';

/** What the member reads when nothing comes of a press, by what has ended it. */
const WORDS: Record<End, { order?: typeof TOO_LATE | typeof SWITCHED; form?: typeof TOO_LATE }> = {
  late: { order: TOO_LATE, form: TOO_LATE },
  left: { order: TOO_LATE },
  switched: { order: SWITCHED },
  signedOut: {},
  dropped: {},
};

function tellWhyNot(failure: unknown, { isOrder }: Wish): void {
  if (failure instanceof PressEnd) {
    const word = WORDS[failure.why][isOrder ? 'order' : 'form'];
    if (word) Toast.error(i18n.t(word));
  } else if (!isLoginExpired(failure) && !isTold(failure)) {
    Toast.error(failureMessage(failure) ?? getToastMessages().SYSTEM_BUSY);
  }
}

/** Waits until the gateway takes orders, or will not for now: the order itself says so then. */
async function reachGateway({ aim }: Wish): Promise<void> {
  // It may have been lost while the server was asked.
  if (aim === 'close') webSocketManager.retryNow();
  const isResting = webSocketManager.getConnectionState() > 1;
  if (isResting) return;
  // The pending order that the member wants deleted may have become a position meanwhile.
  if (aim === 'change' && webSocketManager.hasMissedNews()) throw new PressEnd('late');
  await webSocketManager.whenServing().catch(() => {});
}

/** Whether a press may act. What keeps it from that is told here. */
async function mayAct(life: PressLife, wish: Wish): Promise<boolean> {
  const isClosing = wish.aim === 'close';
  try {
    let explainBar = await findBar(life, wish.asks, isClosing);
    if (!explainBar && wish.isOrder) await life.within(reachGateway(wish));
    // The server may have told of it since the position was to be closed without its answer.
    if (isClosing) explainBar ??= findToldBar(life.account);
    explainBar?.();
    if (explainBar) return false;
    // What the member has opened meanwhile stays in front.
    return wish.isOrder || !life.isCovered();
  } catch (failure) {
    tellWhyNot(failure, wish);
    return false;
  } finally {
    life.stopWatching();
  }
}

/** The latest press that leads to a form or a question: of two only its own opens. */
let leading: PressLife | undefined;

/**
 * Follows a press to its end. The server is asked who may trade, an order waits for the gateway, and
 * then it is sent, once: the first two last three seconds together, and whatever ends the press before
 * is in `WORDS`. The orders that it is about are busy until the answer is there, or is late.
 */
export async function followPress(tickets: Tickets, button: string, wish: Wish): Promise<void> {
  const { aim, isOrder, act } = wish;
  if (findPress(tickets)) return;
  if (aim === 'open' && isOrder && !webSocketManager.isConnected()) return;
  if (aim === 'close') webSocketManager.retryNow();

  const life = beginPressLife();
  if (!isOrder) {
    leading?.end('dropped');
    leading = life;
  }
  const free = addPress({ tickets, button, life });
  try {
    if (await mayAct(life, wish)) await act(life.account);
  } finally {
    free();
  }
}
