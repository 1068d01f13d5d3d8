import { findRow } from '@/core/api/findRow';
import type { CopySubscriptionRecord } from '@/core/api/followCopiesApi';
import type { Id } from '@/core/api/shapes';
import { appEvents } from '@/core/events';
import { useRecordChange } from '@/shared/changes/useRecordChange';

import type { TwinProduct } from '../../product';
import { useTwinText } from '../../texts';

export function useCancelCopy(product: TwinProduct) {
  const { api, followType, events } = product;
  const t = useTwinText(product, 'copies');
  const { isChanging, change } = useRecordChange(`copy/${followType}`);

  const renew = () => appEvents.emit(events.copies);

  async function isCancelled(copyId: Id): Promise<boolean> {
    const found = await findRow(
      (page) => api.getCopies({ ...page, status: -1 }),
      ({ copy_id }) => copy_id,
      ({ copy_id }) => String(copy_id) === String(copyId),
    );
    return found !== undefined;
  }

  return {
    isCancelling: ({ copy_id }: CopySubscriptionRecord) => isChanging(copy_id),
    async cancel(
      { copy_id, signal_name }: CopySubscriptionRecord,
      onDone: () => void,
    ): Promise<void> {
      const isDone = await change(copy_id, {
        about: [t('subscription.cancelCopy'), signal_name],
        send: () => api.cancelCopy({ copy_id }),
        isMade: () => isCancelled(copy_id),
        doneText: t('subscription.cancelCopySuccess'),
        place: t('tabs.mySubscription'),
        onDone: renew,
        onUnanswered: renew,
      });
      if (isDone) onDone();
    },
  };
}
