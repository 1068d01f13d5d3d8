import { appEvents } from '@/core/events';
import { i18n } from '@/core/i18n';
import { isUnanswered, tellFailure } from '@/shared/changes/tellFailure';

const DIGITS = 6;

export const isWhole = (password: string): boolean => password.length === DIGITS;

/** Has the lists of copies renewed once a change has its answer, or will get none. */
export const announceCopyChange = <Reply>(change: Promise<Reply>): Promise<Reply> =>
  change.finally(() => appEvents.emit('qelSubscription:refresh'));

/** Tells why money did not move. Without an answer it may have moved all the same. */
export function tellCopyFailure(failure: unknown, onUnknown: () => void): void {
  const place = i18n.t('qelMyCopy:myCopy');
  tellFailure(failure, { unanswered: i18n.t('common:toast.lookBeforeRetry', { place }) });
  if (isUnanswered(failure)) onUnknown();
}
