import { useTranslation } from 'react-i18next';

import type { Id } from '@/core/api/shapes';
import { createObservable, useObservable } from '@/core/observable';
import { getLogin, holdLogin } from '@/store/session';

import { announce } from './announce';
import { tellFailure } from './tellFailure';
import { useSettling } from './useSettling';

interface RecordChange {
  send: () => Promise<unknown>;
  /** Looks whether it was made, when no answer has come. */
  isMade: () => Promise<boolean>;
  /** Left out where the screen says it. */
  doneText?: string;
  /** For a refusal without a message. */
  refusedText?: string;
  /** Where the member can see what became of it. */
  place: string;
  onDone?: () => unknown;
}

/** What is on its way, and whether it was made in the end. It outlives the screen that has sent it. */
const running = createObservable<ReadonlyMap<string, Promise<boolean>>>(new Map());

/**
 * Changes records, each one once at a time, also when its sheet or screen is closed and opened
 * meanwhile. Changes of different `kind` do not wait for each other.
 */
export function useRecordChange(kind: string) {
  const { t } = useTranslation();
  const settle = useSettling();
  const runningNow = useObservable(running);
  const keyOf = (id: Id | undefined) => [getLogin(), kind, id].join('/');

  async function make(change: RecordChange): Promise<boolean> {
    const isTheirs = holdLogin();
    try {
      await announce(settle(change.send(), change.isMade), change.doneText, change.onDone);
      return true;
    } catch (failure) {
      if (isTheirs()) {
        tellFailure(failure, {
          refused: change.refusedText,
          unanswered: t('toast.lookBeforeRetry', { place: change.place }),
        });
      }
      return false;
    }
  }

  return {
    isChanging: (id: Id | undefined) => runningNow.has(keyOf(id)),
    /** Gives whether the change on its way is made, for what was opened since it was sent. */
    outcomeOf: (id: Id | undefined) => running.get().get(keyOf(id)),
    /** Gives whether the change was made. One that is on its way already is not sent again. */
    change(id: Id, change: RecordChange): Promise<boolean> {
      const key = keyOf(id);
      const known = running.get().get(key);
      if (known) return known;
      const outcome = make(change).finally(() =>
        running.set(new Map([...running.get()].filter(([one]) => one !== key))),
      );
      running.set(new Map([...running.get(), [key, outcome]]));
      return outcome;
    },
  };
}
