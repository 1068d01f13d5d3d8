import { forgetWithLogin } from '@/core/memberData';
import { findMissingDeposit } from '@/core/trading/permission';
import type { MtAccount } from '@/core/trading/types';
import { store } from '@/store';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { findRestriction } from './checkSceneRestriction';
import type { PressLife } from './pressLife';

/** What keeps an account from trading. Called, it explains itself to the member. */
type Bar = () => void;

/** Whoever has pressed hears of a failure from the press, while it counts. */
const IN_SILENCE = { isBackground: true };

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
  restriction: async (account: MtAccount | null) =>
    // Nobody has barred a visitor, who is asked to sign in next.
    selectIsLoggedIn(store.getState())
      ? findRestriction(
          {
            type: ['disable_trade'],
            loginid: account?.loginid,
            server_id: account?.server_id || undefined,
          },
          IN_SILENCE,
        )
      : undefined,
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

/** Milliseconds for which a permission counts that no press was waiting for any more. */
const LONGEST_USE = 60_000;

/** What was asked last about each account, until a press has heard the answer. */
const unheard = new Map<string, Asked>();
forgetWithLogin(() => unheard.clear());

/**
 * Finds what keeps the account of a press from trading. Rejects when the server does not say.
 *
 * On a line that is always slow a losing position must still be closed: a permission that comes too
 * late for its press counts for the next one. The server is asked anew all the same, since the line may
 * have lost the question.
 */
export async function findBar(
  { account, within }: PressLife,
  questions: readonly TradeQuestion[],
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
  const bar = await within(asked.answer);
  if (unheard.get(about) === asked) unheard.delete(about);
  return bar;
}
