import { AppState } from 'react-native';

import { openSheets } from '@/components/sheets/openSheets';
import { isModalLayerOpen } from '@/components/ui/Overlay';
import { containerRef, navigationRef } from '@/core/navigation/navigationRef';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import { store } from '@/store';
import { holdLogin } from '@/store/session';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';
import { LONGEST_WAIT } from '@/store/trading/commands';

/** What can end a press before anything has come of it. */
export type End =
  | 'late'
  /** The member has left the screen, or the app. */
  | 'left'
  /** The app shows another account. */
  | 'switched'
  | 'signedOut'
  /** The member has closed the dialog around the button, or wants something else. */
  | 'dropped';

export class PressEnd extends Error {
  constructor(readonly why: End) {
    super(why);
  }
}

const getAccount = () => selectDefaultAccount(store.getState());
const getScreen = () => navigationRef.getCurrentRoute()?.key;

/** Gives the way to ask whether a sheet or a dialog has opened since. */
function watchAbove(): () => boolean {
  const openThen = openSheets.get();
  return () => isModalLayerOpen() || openSheets.get().some((id) => !openThen.includes(id));
}

/**
 * Begins with a press, which counts for three seconds, on this screen and for this account. Whatever
 * ends it does so for good, also when the member comes back at once.
 */
export function beginPressLife() {
  const begunAt = Date.now();
  const account = getAccount();
  const screen = getScreen();
  const isSameLogin = holdLogin();

  let ended: PressEnd | undefined;
  let tellEnd = (_end: PressEnd) => {};
  const untilEnd = new Promise<never>((_, reject) => (tellEnd = reject));
  // Nobody may wait for an answer just then.
  untilEnd.catch(() => {});

  function end(why: End): void {
    stopWatching();
    ended ??= new PressEnd(why);
    tellEnd(ended);
  }

  const timer = setTimeout(() => end('late'), LONGEST_WAIT);
  const appState = AppState.addEventListener('change', (state) => {
    // An iPhone's own questions and notices lie over the app, which stays where it is.
    if (state === 'background') end('left');
  });
  const unwatchScreen = containerRef.addListener('state', () => {
    if (getScreen() !== screen) end('left');
  });
  const unwatchAccount = store.subscribe(() => {
    if (!isSameLogin()) end('signedOut');
    else if (!isSameTradingAccount(account, getAccount())) end('switched');
  });

  /** From then on nothing ends the press but what has come of it. */
  function stopWatching(): void {
    clearTimeout(timer);
    appState.remove();
    unwatchScreen();
    unwatchAccount();
  }

  return {
    account,
    end,
    stopWatching,
    isCovered: watchAbove(),
    /** Gives an answer that comes while the press counts, and rejects with its end otherwise. */
    async within<Answer>(answer: Promise<Answer>): Promise<Answer> {
      const found = await Promise.race([untilEnd, answer]);
      // Timers rest while the phone does.
      if (Date.now() - begunAt >= LONGEST_WAIT) end('late');
      if (ended) throw ended;
      return found;
    },
  };
}

export type PressLife = ReturnType<typeof beginPressLife>;
