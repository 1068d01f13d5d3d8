import { forgetWithLogin } from '@/core/memberData';
import { checkMtTradePermissionOnAction } from '@/core/trading/permission';
import type { MtAccount } from '@/core/trading/types';
import { store } from '@/store';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';
import { LONGEST_WAIT } from '@/store/trading/commands';

import { checkSceneRestriction, type Scene } from './checkSceneRestriction';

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
  // Who cannot be asked has not allowed it; the member has been told why.
  return checkSceneRestriction([scene], server_id, loginid, undefined, options).catch(() => false);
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
  const lateAnswer = before?.answer.then((isAllowed) => isAllowed || answer);
  return { about, at: Date.now(), answer: Promise.race([answer, lateAnswer ?? answer]) };
}

/** The answer, or nothing once an order would come too late. */
async function answerInTime({ answer }: Asked): Promise<boolean | undefined> {
  const pressedAt = Date.now();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), LONGEST_WAIT);
  });
  const isAllowed = await Promise.race([answer, end]);
  clearTimeout(timer);
  // Timers rest while the app does.
  return isAllowed && Date.now() - pressedAt >= LONGEST_WAIT ? undefined : isAllowed;
}

/**
 * Whether an account may trade. A refusal explains itself. Nothing is known when the answer is too late
 * for an order, which goes out while the member waits for it or not at all.
 */
export async function askToTrade(
  account: MtAccount | null,
  question: TradeQuestion,
  isOrder = false,
): Promise<boolean | undefined> {
  const { needsTradePermission, scene } = question;
  const about = [account?.server_name, account?.loginid, needsTradePermission, scene].join('/');
  const asked = ask(about, account, question);
  if (!isOrder) return asked.answer;
  const isAllowed = await answerInTime(asked);
  if (isAllowed === undefined) late = asked;
  return isAllowed;
}
