import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import type { CopySubscriptionRecord } from '@/core/api/followCopiesApi';
import type { Id } from '@/core/api/shapes';
import { announce } from '@/shared/changes/announce';
import { tellFailure } from '@/shared/changes/tellFailure';
import { useSettling } from '@/shared/changes/useSettling';

import type { TwinProduct } from '../../product';
import { useTwinText } from '../../texts';

/** More than anybody has copied. */
const ALL = 1000;

/** Ends copies, each one once, also when its sheet is closed and opened meanwhile. */
export function useCancelCopy(product: TwinProduct, onCancelled: () => unknown) {
  const { api } = product;
  const { t } = useTranslation();
  const texts = useTwinText(product, 'copies');
  const settle = useSettling();
  const [running, setRunning] = useState<readonly Id[]>([]);

  async function isCancelled(copyId: Id): Promise<boolean> {
    const { data } = await api.getCopies({ page: 1, page_size: ALL, status: -1 });
    return data.list.some(({ copy_id }) => String(copy_id) === String(copyId));
  }

  return {
    isCancelling: ({ copy_id }: CopySubscriptionRecord) => running.includes(copy_id),
    async cancel({ copy_id }: CopySubscriptionRecord, onDone: () => void): Promise<void> {
      if (running.includes(copy_id)) return;
      setRunning((running) => [...running, copy_id]);
      try {
        await announce(
          settle(api.cancelCopy({ copy_id }), () => isCancelled(copy_id)),
          texts('subscription.cancelCopySuccess'),
          onCancelled,
        );
        onDone();
      } catch (failure) {
        const place = texts('tabs.mySubscription');
        tellFailure(failure, { unanswered: t('toast.lookBeforeRetry', { place }) });
      }
      setRunning((running) => running.filter((id) => id !== copy_id));
    },
  };
}
