import { EventEmitter } from 'eventemitter3';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useTranslation } from 'react-i18next';

import type { Id } from '@/core/api/shapes';
import { captureException } from '@/core/errorReporting';
import { useUnMount } from '@/core/hooks/useUnMount';
import { isUnanswered } from '@/core/http/envelope';
import { createObservable, useObservable } from '@/core/observable';
import { Toast } from '@/core/toast';
import { getLogin, holdLogin } from '@/store/session';

import { tellFailure, type FailureTexts } from './tellFailure';
import { useSettling } from './useSettling';

/** What a member reads of a change. The reply is missing where a look has told that it was made. */
type Said<Reply> = string | ((reply: Reply | undefined) => string);

export interface RecordChange<Reply = unknown> extends FailureTexts {
  /** `false` means that it was not done, which the member has been told. */
  send: () => Promise<Reply | false>;
  /**
   * Looks whether it was made, when no answer has come. Left out where that can only be guessed, as of
   * money: then the member is sent to look.
   */
  isMade?: () => Promise<boolean>;
  /** Left out where the screen says it. */
  doneText?: Said<Reply>;
  /** Says it to whoever has left that screen meanwhile. */
  missedText?: Said<Reply>;
  /** Says that a look has found nothing. Without it the member is sent to look too: it may still come. */
  notMadeText?: string;
  /** Where the member can see what became of it; the fund flow without it. */
  place?: string;
  /** What follows for the whole app, also when the form has gone. */
  onDone?: (reply: Reply | undefined) => unknown;
  /** Loads anew what shows whether it was made, which nobody knows by now. */
  onUnanswered?: () => unknown;
}

/** What is on its way, and whether it was made in the end. It outlives the screen that has sent it. */
const running = createObservable<ReadonlyMap<string, Promise<boolean>>>(new Map());

/** Tells, by kind, that a change has come to its end. */
const ends = new EventEmitter<Record<string, (id: Id) => void>>();

/**
 * Calls back when a change of this kind has come to its end, whichever screen has sent it: for lists,
 * which may have been loaded while it was on its way.
 */
export function useChangeEnd(kind: string, onEnd: (id: Id) => unknown): void {
  const tell = useEffectEvent(onEnd);
  useEffect(() => {
    const listener = (id: Id) => void tell(id);
    ends.on(kind, listener);
    return () => void ends.off(kind, listener);
  }, [kind]);
}

/** What follows from a change can be slow or fail. The member has heard of the change itself by then. */
async function follow(step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (failure) {
    captureException(failure);
  }
}

const textOf = <Reply>(said: Said<Reply> | undefined, reply: Reply | undefined) =>
  typeof said === 'function' ? said(reply) : said;

/**
 * Changes records, each one once at a time, also when its sheet or screen is closed and opened
 * meanwhile. The id names what must not change twice at once, such as the account that money is taken
 * from. Changes of different `kind` do not wait for each other.
 */
export function useRecordChange(kind: string) {
  const { t } = useTranslation();
  const settle = useSettling();
  const runningNow = useObservable(running);
  const keyOf = (id: Id | undefined) => [getLogin(), kind, id].join('/');
  const hasGone = useRef(false);
  useUnMount(() => {
    hasGone.current = true;
  });

  async function make<Reply>(change: RecordChange<Reply>): Promise<boolean> {
    const { isMade, doneText, missedText, notMadeText, place } = change;
    // Whoever else is signed in by then has changed nothing, and hears nothing.
    const isTheirs = holdLogin();
    let reply: Reply | false | undefined;
    let found: boolean | undefined;
    const look = isMade && (async () => (found = await isMade()));
    try {
      reply = await settle(change.send(), look);
    } catch (failure) {
      if (!isTheirs()) return false;
      if (found === false && notMadeText && isUnanswered(failure)) {
        Toast.error(notMadeText);
        return false;
      }
      const unanswered = place && t('toast.lookBeforeRetry', { place });
      tellFailure(failure, { unanswered, ...change });
      if (isUnanswered(failure)) void follow(() => change.onUnanswered?.());
      return false;
    }
    if (reply === false || !isTheirs()) return false;
    const text = textOf(doneText ?? (hasGone.current ? missedText : undefined), reply);
    if (text) Toast.success(text);
    void follow(() => change.onDone?.(reply));
    return true;
  }

  return {
    isChanging: (id: Id | undefined) => runningNow.has(keyOf(id)),
    /** Gives whether the change on its way is made, for what was opened since it was sent. */
    outcomeOf: (id: Id | undefined) => running.get().get(keyOf(id)),
    /** Gives whether the change was made. While another one of the record is on its way, it is not sent. */
    change<Reply>(id: Id, change: RecordChange<Reply>): Promise<boolean> {
      const key = keyOf(id);
      if (running.get().has(key)) return Promise.resolve(false);
      const outcome = make(change).finally(() => {
        running.set(new Map([...running.get()].filter(([one]) => one !== key)));
        ends.emit(kind, id);
      });
      running.set(new Map([...running.get(), [key, outcome]]));
      return outcome;
    },
  };
}
