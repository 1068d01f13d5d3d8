import { isEnvelope } from '@/core/http/envelope';
import type { UserInfo } from '@/core/types';
import { forceUpdateUserInfo } from '@/store/session';

/** Waits for a change of the member's data. If its answer is lost, their record tells whether it was made. */
export async function settleChange(
  change: Promise<unknown>,
  isMade: (member: UserInfo) => boolean,
): Promise<void> {
  try {
    await change;
  } catch (failure) {
    const member = !isEnvelope(failure) && (await forceUpdateUserInfo());
    if (!member || !isMade(member)) throw failure;
  }
}
