import { useTranslation } from 'react-i18next';

import { getApplyReset, type GroupAllotRecord } from '@/core/api/ibInvitesApi';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { announce } from '@/shared/changes/announce';
import { tellFailure } from '@/shared/changes/tellFailure';

/** Applies again for groups that were refused: one request at a time for each application. */
export function useReapplication(onSettled: () => void) {
  const { t } = useTranslation('ibCustomer');
  const [sending, setSending, newest] = useSyncedState<ReadonlySet<GroupAllotRecord['id']>>(
    new Set(),
  );
  return {
    isSending: ({ id }: GroupAllotRecord) => sending.has(id),
    async reapply({ id }: GroupAllotRecord): Promise<void> {
      if (newest.current.has(id)) return;
      setSending((sending) => new Set([...sending, id]));
      try {
        await announce(getApplyReset({ id }), t('allotRecordPage.reapplySuccess'));
      } catch (failure) {
        tellFailure(failure, { unanswered: t('noAnswer') });
      }
      setSending((sending) => new Set([...sending].filter((other) => other !== id)));
      // The list knows what became of it.
      onSettled();
    },
  };
}
