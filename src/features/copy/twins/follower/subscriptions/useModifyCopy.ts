import { topSheet } from '@/components/sheets/openSheets';
import type { CopySubscriptionRecord } from '@/core/api/followCopiesApi';
import type { Id } from '@/core/api/shapes';
import { appEvents } from '@/core/events';
import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { tellRefusal } from '@/core/http/client';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import type { TwinProduct } from '../../product';

import { findCopy } from './findCopy';
import { toSetupSignal } from './toSetup';

/**
 * Opens the form with a copy as it is now: it sends all settings, and another device may have changed
 * some since the list was loaded. Once the member has left the list, or covered it, nothing opens.
 */
export function useModifyCopy({ api, routes, events, editMode }: TwinProduct) {
  const { navigate } = useAppNavigation();
  const [press, setPress, pressNow] = useSyncedState<{ copyId: Id } | undefined>(undefined);
  const end = () => setPress(undefined);
  usePageLifecycle(undefined, end);

  async function modify(copyId: Id): Promise<void> {
    if (pressNow.current) return;
    const press = { copyId };
    const sheet = topSheet();
    const isAwaited = () => pressNow.current === press;
    setPress(press);
    try {
      const copy = await findCopy(api, copyId, 1);
      if (isAwaited() && topSheet() === sheet) {
        if (copy) navigate(routes.setup, { type: editMode, detailData: toSetupSignal(copy) });
        else appEvents.emit(events.copies);
      }
    } catch (failure) {
      tellRefusal(failure);
    }
    if (isAwaited()) end();
  }

  return {
    isOpening: ({ copy_id }: CopySubscriptionRecord) => press?.copyId === copy_id,
    modify: ({ copy_id }: CopySubscriptionRecord) => void modify(copy_id),
  };
}
