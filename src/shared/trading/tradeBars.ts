import { isUnanswered } from '@/core/http/envelope';
import { forgetWithLogin } from '@/core/memberData';
import { findMissingDeposit } from '@/core/trading/permission';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { MtAccount } from '@/core/trading/types';
import { store } from '@/store';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { findRestriction } from './checkSceneRestriction';
import type { PressLife } from './pressLife';

/** What keeps an account from trading. Called, it explains itself to the member. */
type Bar = () => void;

/** Whoever has pressed hears of a failure from the press, while it counts. */
const IN_SILENCE = { isBackground: true };

/** Milliseconds for which a permission counts that no press was waiting for any more, and so does a bar. */
const LONGEST_USE = 60_000;

/** The bar that the server has told of last, perhaps after a press had gone on without an answer. */
let toldBar: { account: MtAccount | null; at: number; explain: Bar } | undefined;

export const findToldBar = (account: MtAccount | null): Bar | undefined =>
  toldBar && isSameTradingAccount(toldBar.account, account) && Date.now() - toldBar.at < LONGEST_USE
    ? toldBar.explain
    : undefined;

const QUESTIONS = {
  /** Whether enough has been deposited to trade. */
  deposit: (account: MtAccount | null) =>
    findMissingDeposit(
      account?.loginid,
      account?.server_id,
      account?.currency || 'USD',
      IN_SILENCE,
    ),
  /** Whether the account is barred from trading. */
  async restriction(account: MtAccount | null) {
    // Nobody has barred a visitor, who is asked to sign in next.
    if (!selectIsLoggedIn(store.getState())) return undefined;
    const explain = await findRestriction(
      {
        type: ['disable_trade'],
        loginid: account?.loginid,
        server_id: account?.server_id || undefined,
      },
      IN_SILENCE,
    );
    toldBar = explain && { account, at: Date.now(), explain };
    return explain;
  },
};

export type TradeQuestion = keyof typeof QUESTIONS;

async function askServer(
  account: MtAccount | null,
  questions: readonly TradeQuestion[],
): Promise<Bar | undefined> {
  for (const question of questions) {
    const bar = await QUESTIONS[question](account);
    if (bar) return bar;
  }
  return undefined;
}

interface Asked {
  at: number;
  answer: Promise<Bar | undefined>;
}

/** What was asked last about each account, until a press has heard the answer. */
const unheard = new Map<string, Asked>();
forgetWithLogin(() => {
  unheard.clear();
  toldBar = undefined;
});

/** Milliseconds that whoever closes a position waits for the server to say whether they may. */
const PATIENCE = 2000;

/** Whether the server has not said who may trade: too busy, or at odds with the others about the login. */
const isSilent = (failure: unknown): boolean => {
  const { code, response } = failure as { code?: unknown; response?: { status?: number } };
  return isUnanswered(failure) || response?.status === 429 || code === 401;
};

/** Gives nothing where the server has no answer, or none in time. */
async function inTime<Answer>(answer: Promise<Answer>): Promise<Answer | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), PATIENCE);
  });
  try {
    return await Promise.race([answer, end]);
  } catch (failure) {
    if (isSilent(failure)) return undefined;
    throw failure;
  } finally {
    clearTimeout(timer);
  }
}

/**
 * Finds what keeps the account of a press from trading. Rejects when the server does not say, unless a
 * position is to be closed: on a market's worst day that server may be overloaded, and the trade server
 * decides in the end who may trade.
 *
 * On a line that is always slow a permission comes too late for its press, and counts for the next one.
 * The server is asked anew all the same, since the line may have lost the question.
 */
export async function findBar(
  { account, within }: PressLife,
  questions: readonly TradeQuestion[],
  isClosing: boolean,
): Promise<Bar | undefined> {
  if (questions.length === 0) return undefined;
  const about = [account?.server_name, account?.loginid, ...questions].join('/');
  const before = unheard.get(about);
  const answer = askServer(account, questions);
  const asked = { at: Date.now(), answer };
  if (before && asked.at - before.at < LONGEST_USE) {
    const late = before.answer.then(
      (bar) => bar && answer,
      () => answer,
    );
    asked.answer = Promise.race([answer, late]);
  }
  unheard.set(about, asked);
  const heard = asked.answer.then((bar) => ({ bar }));
  const found = await within(isClosing ? inTime(heard) : heard);
  if (found && unheard.get(about) === asked) unheard.delete(about);
  return found?.bar;
}
