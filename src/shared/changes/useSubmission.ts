import { useEffect, useEffectEvent } from 'react';

import type { Id } from '@/core/api/shapes';
import { useSyncedState } from '@/core/hooks/useSyncedState';

import { useLeaving } from './useLeaving';
import { useRecordChange, type RecordChange } from './useRecordChange';

interface SubmissionOptions {
  /**
   * The record that the whole screen is about. What it shows is out of date once another opening of it
   * has made its change, and so it leaves then too.
   */
  subject?: Id;
  goBack?: () => void;
}

/** Makes a change as `useRecordChange` does, and goes back once the member has read that it is made. */
export function useSubmission(kind: string, { subject, goBack }: SubmissionOptions = {}) {
  const { isChanging, outcomeOf, change } = useRecordChange(kind);
  const { leave } = useLeaving(goBack);
  const [isBusy, setBusy, isBusyNow] = useSyncedState(false);

  const follow = useEffectEvent(async () => {
    if (!(await outcomeOf(subject))) return;
    setBusy(true);
    leave();
  });
  useEffect(() => void follow(), [subject]);

  return {
    isChanging,
    outcomeOf,
    /** While nothing on the screen can be changed: until its change has failed, or the screen has gone. */
    isBusy: isBusy || isChanging(subject),
    /** As `change`. Without a `doneText` the screen stays. */
    async send<Reply>(id: Id, record: RecordChange<Reply>): Promise<boolean> {
      if (isBusyNow.current) return false;
      setBusy(true);
      const isMade = await change(id, record);
      if (isMade && record.doneText) leave();
      else setBusy(false);
      return isMade;
    },
  };
}
