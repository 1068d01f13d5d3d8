import { useTranslation } from 'react-i18next';

import type { PammReviewRecord } from '@/core/api/pammManagerApi';
import { useRecordChange } from '@/shared/changes/useRecordChange';

import { renewProducts } from './products';
import { decide, isDecided, isStillWaiting, type Decision } from './reviews';

/** Decides applications, each one once. */
export function useDecisions() {
  const { t } = useTranslation('pamm');
  const { isChanging, outcomeOf, change } = useRecordChange('pammDecision');
  return {
    isDeciding: ({ id }: PammReviewRecord) => isChanging(id),
    outcomeOf: ({ id }: PammReviewRecord) => outcomeOf(id),
    /** Gives whether the application is decided by now, by whomever. */
    async decide(application: PammReviewRecord, decision: Decision): Promise<boolean> {
      const { verdict } = decision;
      const isDone = await change(application.id, {
        about: [
          t(`reviewList.actions.${verdict === 'approved' ? 'agree' : 'reject'}`),
          application.nickname,
        ],
        send: () => decide(application, decision),
        isMade: () => isDecided(application, decision),
        doneText: t(
          `reviewList.messages.${verdict === 'approved' ? 'reviewSuccess' : 'rejectSuccess'}`,
        ),
        place: t('releasePamm.tabs.reviewRecord'),
      });
      // Whatever came of it: the lists know, and the money of the products moves with it.
      renewProducts();
      return isDone || !(await isStillWaiting(application).catch(() => true));
    },
  };
}

export type Decisions = ReturnType<typeof useDecisions>;
