import { forgetWithLogin } from '@/core/memberData';
import { checkMtTradePermissionOnAction } from '@/core/trading/permission';
import type { MtAccount } from '@/core/trading/types';
import { store } from '@/store';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { checkSceneRestriction, type Scene } from './checkSceneRestriction';
import type { InTime } from './orderWait';

export interface TradeQuestion {
  /** Asks whether enough has been deposited for the account to trade. */
  needsTradePermission?: boolean;
  /** What the account must not be barred from; null asks nothing. */
  scene?: Scene | null;
}

/** Ends the questions that are on their way. */
let questions = new AbortController();

/** Once a press has its answer, an error of an earlier question would seem to be about its order. */
export function dropQuestions(): void {
  questions.abort();
  questions = new AbortController();
}

async function askServer(
  account: MtAccount | null,
  { needsTradePermission = false, scene = 'disable_trade' }: TradeQuestion,
): Promise<boolean> {
  const { loginid, server_id, currency } = account ?? {};
  const options = { signal: questions.signal };
  if (needsTradePermission) {
    const mayTrade = await checkMtTradePermissionOnAction(
      loginid,
      server_id,
      currency || 'USD',
      options,
    );
    if (!mayTrade) return false;
  }
  // Nobody has barred a visitor, who is asked to sign in next.
  if (!scene || !selectIsLoggedIn(store.getState())) return true;
  return checkSceneRestriction([scene], server_id, loginid, undefined, options);
}

interface Asked {
  /** The account and the question. */
  about: string;
  at: number;
  answer: Promise<boolean>;
}

/** Milliseconds for which a late permission counts. */
const LONGEST_USE = 60_000;

/**
 * What came too late for its press, or is yet to come. A permission counts for the next one: on a line
 * that is always slow a losing position must still be closed.
 */
let late: Asked | undefined;
forgetWithLogin(() => {
  late = undefined;
});

function takeLate(about: string): Asked | undefined {
  const asked = late;
  if (asked?.about !== about) return undefined;
  late = undefined;
  return Date.now() - asked.at < LONGEST_USE ? asked : undefined;
}

/** Asks anew also while an answer is yet to come, since the line may have lost that question. */
function ask(about: string, account: MtAccount | null, question: TradeQuestion): Asked {
  const before = takeLate(about);
  const answer = askServer(account, question);
  const lateAnswer = before?.answer.then(
    (isAllowed) => isAllowed || answer,
    () => answer,
  );
  return { about, at: Date.now(), answer: Promise.race([answer, lateAnswer ?? answer]) };
}

/**
 * Whether an account may trade. A bar explains itself; rejects when the server does not say. For an
 * order nothing is known when the answer is too late.
 */
export async function askToTrade(
  account: MtAccount | null,
  question: TradeQuestion,
  inTime?: InTime,
): Promise<boolean | undefined> {
  const { needsTradePermission, scene } = question;
  const about = [account?.server_name, account?.loginid, needsTradePermission, scene].join('/');
  const asked = ask(about, account, question);
  if (!inTime) return asked.answer;
  const isAllowed = await inTime(asked.answer);
  if (isAllowed === undefined) late = asked;
  return isAllowed;
}
