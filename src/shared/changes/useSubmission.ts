import { useEffect, useEffectEvent } from 'react';

import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { NavigationService } from '@/core/navigation/NavigationService';
import { Toast } from '@/core/toast';
import { getLogin } from '@/store/session';

/** Long enough to read the message. */
const REST = 1000;

export interface Submission {
  /** Gives what the member reads before the screen goes back; without a text it stays. */
  send: () => Promise<string | undefined>;
  onFailure: (failure: unknown) => void;
}

/** Sends a request once, says that it is done, and goes back. */
export function useSubmission(goBack = NavigationService.goBack) {
  const [isSending, setSending, isSendingNow] = useSyncedState(false);
  const [isDone, setDone, isDoneNow] = useSyncedState(false);

  // A member who has moved on is not taken back: the screen goes when they return to it.
  const isInFront = useScreenFocus();
  const leave = useEffectEvent(goBack);
  useEffect(() => {
    if (!isDone || !isInFront) return;
    const timer = setTimeout(leave, REST);
    return () => clearTimeout(timer);
  }, [isDone, isInFront]);

  async function run({ send, onFailure }: Submission): Promise<void> {
    const login = getLogin();
    // Nobody else is told of it.
    const isTheirs = () => getLogin() === login;
    setSending(true);
    try {
      const message = await send();
      if (message && isTheirs()) {
        Toast.success(message);
        setDone(true);
      }
    } catch (failure) {
      if (isTheirs()) onFailure(failure);
    }
    setSending(false);
  }

  const isBusyNow = () => isSendingNow.current || isDoneNow.current;
  return {
    /** Until the screen has gone back, or the request has failed. */
    isBusy: isSending || isDone,
    isBusyNow,
    submit(submission: Submission): void {
      if (!isBusyNow()) void run(submission);
    },
  };
}
