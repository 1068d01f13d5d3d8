import { getSecurytyResultApi, type PolicyKey } from '@/core/api/securityApi';
import { failureMessage, isTold, isUnanswered } from '@/core/http/envelope';
import { pause } from '@/core/pause';
import { is } from '@/core/security/policy';
import { Toast } from '@/core/toast';

import { deviceAuthEvents } from './deviceAuthSocket';
import type { InTurn } from './turns';

const POLL_INTERVAL = 1000;

/**
 * Whether the main device agreed; undefined while it has not answered. A question that gets lost, as
 * on a phone that wakes up, says nothing of that and is asked again.
 */
async function ask(verification: PolicyKey, inTurn: InTurn): Promise<boolean | undefined> {
  const reply = await inTurn(
    getSecurytyResultApi(verification).catch((failure: unknown) => {
      if (!isUnanswered(failure)) throw failure;
    }),
  );
  if (!reply) {
    await inTurn(pause(POLL_INTERVAL));
    return ask(verification, inTurn);
  }
  const { status, can_verify } = reply.data;
  if (Number(status) === 1) return is(can_verify, 1);
  return Number(status) === -1 || Number(status) === -2 ? false : undefined;
}

/** Where the server won't tell what the main device said, that is a refusal. It may have a reason. */
function refuse(failure: unknown): false {
  const reason = isTold(failure) ? undefined : failureMessage(failure);
  if (reason) Toast.error(reason);
  return false;
}

/**
 * For somebody who signs in and has no connection yet. Each question waits for the answer to the
 * last, so there is one decision.
 */
export async function pollDecision(verification: PolicyKey, inTurn: InTurn): Promise<boolean> {
  for (;;) {
    await inTurn(pause(POLL_INTERVAL));
    const decision = await inTurn(ask(verification, inTurn).catch(refuse));
    if (decision !== undefined) return decision;
  }
}

/** For a signed-in member, whose connection brings the answer. */
export async function hearDecision(verification: PolicyKey, inTurn: InTurn): Promise<boolean> {
  let decide = (_: boolean) => {};
  const decision = new Promise<boolean>((resolve) => {
    decide = resolve;
  });
  const confirm = () => decide(true);
  const cancel = () => decide(false);
  /** The phone may have slept through the answer. */
  const catchUp = () =>
    void ask(verification, inTurn).then(
      (answer) => answer !== undefined && decide(answer),
      () => {},
    );

  deviceAuthEvents.on('notice_confirm_auth', confirm);
  deviceAuthEvents.on('notice_cancel_auth', cancel);
  deviceAuthEvents.on('connect', catchUp);
  try {
    return await inTurn(decision);
  } finally {
    deviceAuthEvents.off('notice_confirm_auth', confirm);
    deviceAuthEvents.off('notice_cancel_auth', cancel);
    deviceAuthEvents.off('connect', catchUp);
  }
}
