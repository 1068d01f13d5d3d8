import { getSecurytyResultApi, type PolicyKey } from '@/core/api/securityApi';
import { is } from '@/core/security/policy';

import { deviceAuthEvents } from './deviceAuthSocket';
import type { InTurn } from './turns';

const POLL_INTERVAL = 1000;

/** Whether the main device agreed; undefined while it has not answered. */
async function ask(verification: PolicyKey): Promise<boolean | undefined> {
  const { status, can_verify } = (await getSecurytyResultApi(verification)).data;
  if (Number(status) === 1) return is(can_verify, 1);
  return Number(status) === -1 || Number(status) === -2 ? false : undefined;
}

/**
 * For somebody who signs in and has no connection yet. Each question waits for the answer to the
 * last, so there is one decision. A question that fails counts as a refusal.
 */
export async function pollDecision(verification: PolicyKey, inTurn: InTurn): Promise<boolean> {
  for (;;) {
    await inTurn(new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL)));
    const decision = await inTurn(ask(verification).catch(() => false));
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
    void ask(verification).then(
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
