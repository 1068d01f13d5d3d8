import { useEffect, useRef } from 'react';

import { getSafetyGuaranteeTipInfo } from '@/core/api/accountApi';

/** Undefined when the server does not answer. */
async function askServer(): Promise<boolean | undefined> {
  try {
    const { data } = await getSafetyGuaranteeTipInfo();
    return Number(data?.first_pay_time) !== 0 || Boolean(data?.has_real_mt_account);
  } catch {
    return undefined;
  }
}

/**
 * Finds out whether the member has deposited or holds a live account. It is asked as soon as `isWanted`,
 * and once more for whoever presses a button after a failure; then the server may refuse them.
 */
export function useHasDeposited(isWanted: boolean) {
  const asked = useRef<Promise<boolean | undefined>>(undefined);
  useEffect(() => {
    if (!isWanted) return;
    asked.current = askServer();
    return () => {
      asked.current = undefined;
    };
  }, [isWanted]);

  /** Undefined once nobody waits for it any more. */
  return async (): Promise<boolean | undefined> => {
    const first = asked.current;
    const answer = await first;
    if (!first || asked.current !== first) return undefined;
    if (answer !== undefined) return answer;
    const second = askServer();
    asked.current = second;
    const last = (await second) ?? true;
    return asked.current === second ? last : undefined;
  };
}
