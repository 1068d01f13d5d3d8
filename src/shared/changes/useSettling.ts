import { useRef } from 'react';

import { isUnanswered } from '@/core/http/envelope';
import { Toast } from '@/core/toast';
import type { UserInfo } from '@/core/types';
import { forceUpdateUserInfo, holdLogin } from '@/store/session';

/** Looks the member's record up. */
export const memberShows =
  (isMade: (member: UserInfo) => boolean) => async (): Promise<boolean> => {
    const member = await forceUpdateUserInfo({ isBackground: true });
    return member !== false && isMade(member);
  };

/**
 * Gives a function that waits for a change. When its answer is lost, `isMade` finds out whether it was
 * made all the same; from then on also after a refusal, which may only mean that once is enough. The
 * reply is missing then.
 */
export function useSettling() {
  const wasLost = useRef(false);
  return async <Reply>(
    change: Promise<Reply>,
    isMade: () => Promise<boolean> = async () => false,
  ): Promise<Reply | undefined> => {
    const isTheirs = holdLogin();
    try {
      return await change;
    } catch (failure) {
      wasLost.current ||= isUnanswered(failure);
      // Whoever else is signed in by then could only find out about themselves.
      if (!wasLost.current || !isTheirs()) throw failure;
      // When that can't be found out either, the first failure is what the member hears of.
      if (!(await isMade().catch(() => false))) throw failure;
      // The request layer's toast tells of a failure that was none.
      if (isTheirs()) Toast.hide();
      return undefined;
    }
  };
}
