import { useTranslation } from 'react-i18next';

import type { Id } from '@/core/api/shapes';
import { useSyncedState } from '@/core/hooks/useSyncedState';

import { announce } from './announce';
import { tellFailure } from './tellFailure';
import { useSettling } from './useSettling';

interface RecordChange {
  send: () => Promise<unknown>;
  /** Looks whether it was made, when no answer has come. */
  isMade: () => Promise<boolean>;
  doneText: string;
  /** For a refusal without a message. */
  refusedText?: string;
  /** Where the member can see what became of it. */
  place: string;
  onDone: () => unknown;
}

/**
 * Changes records of a list, each one once at a time, also when its sheet is closed and opened
 * meanwhile.
 */
export function useRecordChange() {
  const { t } = useTranslation();
  const settle = useSettling();
  const [running, setRunning, runningNow] = useSyncedState<readonly string[]>([]);

  return {
    isChanging: (id: Id | undefined) => running.includes(String(id)),
    /** Gives whether the change was made. */
    async change(recordId: Id, change: RecordChange): Promise<boolean> {
      const id = String(recordId);
      if (runningNow.current.includes(id)) return false;
      setRunning((running) => [...running, id]);
      try {
        await announce(settle(change.send(), change.isMade), change.doneText, change.onDone);
        return true;
      } catch (failure) {
        tellFailure(failure, {
          refused: change.refusedText,
          unanswered: t('toast.lookBeforeRetry', { place: change.place }),
        });
        return false;
      } finally {
        setRunning((running) => running.filter((one) => one !== id));
      }
    },
  };
}
