import { useTranslation } from 'react-i18next';

import { cancelApplyPamm, type PammApplication } from '@/core/api/pammHoldingsApi';
import { useRecordChange } from '@/shared/changes/useRecordChange';
import { renewBalances } from '@/shared/funding/renewBalances';

import { isCancelled } from './applications';

/** Takes investments back that still wait for the manager, each one once. */
export function useCancellation() {
  const { t } = useTranslation('pamm');
  const { isChanging, outcomeOf, change } = useRecordChange('pammApplication');
  return {
    isCancelling: ({ apply_id }: PammApplication) => isChanging(apply_id),
    outcomeOf: ({ apply_id }: PammApplication) => outcomeOf(apply_id),
    /** Gives whether the application was cancelled. */
    cancel: (application: PammApplication): Promise<boolean> =>
      change(application.apply_id, {
        about: [t('subscribe.dialogs.cancelTitle'), application.pamm_name],
        send: () => cancelApplyPamm({ apply_id: application.apply_id }),
        isMade: () => isCancelled(application),
        doneText: t('subscribe.messages.cancelSuccess'),
        place: t('subscribePamm.tabs.subscribe'),
        onDone: renewBalances,
        onUnanswered: renewBalances,
      }),
  };
}

export type Cancellation = ReturnType<typeof useCancellation>;
