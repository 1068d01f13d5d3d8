import { isEnvelope } from '@/core/http/envelope';
import type { UserInfo } from '@/core/types';
import { forceUpdateUserInfo } from '@/store/session';

/**
 * Waits for a change of the member's data. If its answer is lost, their record tells whether it was
 * made. `wasLost` tells of an earlier try's answer, after which a refusal may only mean "once is enough".
 */
export async function settleChange(
  change: Promise<unknown>,
  isMade: (member: UserInfo) => boolean,
  wasLost = false,
): Promise<void> {
  try {
    await change;
  } catch (failure) {
    const member = (wasLost || !isEnvelope(failure)) && (await forceUpdateUserInfo());
    if (!member || !isMade(member)) throw failure;
  }
}
