import { useTranslation } from 'react-i18next';

import { useLatest } from '@/core/hooks/useLatest';
import { createObservable, useObservable } from '@/core/observable';
import { announce } from '@/shared/changes/announce';
import { isUnanswered, tellFailure } from '@/shared/changes/tellFailure';
import { renewBalances } from '@/shared/funding/renewBalances';
import { getLogin, holdLogin } from '@/store/session';

/** What payments on their way are for. They outlive the sheets that have sent them. */
const running = createObservable<readonly string[]>([]);

export interface PaymentSheet {
  isOpen: boolean;
  onClose: () => void;
  /** Loads anew what shows whether the money has moved, when no answer tells it. */
  renew: () => unknown;
}

interface Payment {
  send: () => Promise<unknown>;
  doneText: string;
  /** For a refusal without a message. */
  refusedText: string;
}

/**
 * Moves money into a product or out of it: once at a time for each `subject`, whichever sheet has asked.
 * The member hears of the outcome wherever they are by then, and it closes nothing but its own sheet.
 */
export function usePayment(subject: string, { isOpen, onClose, renew }: PaymentSheet) {
  const { t } = useTranslation();
  const { t: pamm } = useTranslation('pamm');
  const key = `${getLogin()}/${subject}`;
  const runningNow = useObservable(running);
  const isOpenNow = useLatest(isOpen);
  const finish = () => {
    renewBalances();
    if (isOpenNow.current) onClose();
  };

  async function pay({ send, doneText, refusedText }: Payment): Promise<void> {
    if (running.get().includes(key)) return;
    running.set([...running.get(), key]);
    const isTheirs = holdLogin();
    try {
      await announce(send(), doneText, finish);
    } catch (failure) {
      if (!isTheirs()) return;
      const place = pamm('subscribePamm.tabs.subscribe');
      tellFailure(failure, {
        refused: refusedText,
        unanswered: t('toast.lookBeforeRetry', { place }),
      });
      if (isUnanswered(failure)) {
        finish();
        renew();
      }
    } finally {
      running.set(running.get().filter((one) => one !== key));
    }
  }

  return {
    isBusy: runningNow.includes(key),
    /** Whether any payment is on its way, which can take from the same accounts. */
    isMoneyMoving: runningNow.length > 0,
    pay,
  };
}
