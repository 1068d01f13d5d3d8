import type { CopySubscriptionRecord } from '@/core/api/followCopiesApi';
import { appEvents } from '@/core/events';
import { useRecordChange } from '@/shared/changes/useRecordChange';

import type { TwinProduct } from '../../product';
import { useTwinText } from '../../texts';

import { findCopy } from './findCopy';

export function useCancelCopy(product: TwinProduct) {
  const { api, followType, events } = product;
  const t = useTwinText(product, 'copies');
  const { isChanging, change } = useRecordChange(`copy/${followType}`);

  const renew = () => appEvents.emit(events.copies);

  return {
    isCancelling: ({ copy_id }: CopySubscriptionRecord) => isChanging(copy_id),
    async cancel(
      { copy_id, signal_name }: CopySubscriptionRecord,
      onDone: () => void,
    ): Promise<void> {
      const isDone = await change(copy_id, {
        about: [t('subscription.cancelCopy'), signal_name],
        send: () => api.cancelCopy({ copy_id }),
        isMade: async () => (await findCopy(api, copy_id, -1)) !== undefined,
        doneText: t('subscription.cancelCopySuccess'),
        place: t('tabs.mySubscription'),
        onDone: renew,
        onUnanswered: renew,
      });
      if (isDone) onDone();
    },
  };
}
