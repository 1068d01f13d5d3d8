import { cancelFollowSignal, type PublishedSignalRecord } from '@/core/api/followPublisherApi';
import { appEvents } from '@/core/events';
import { useRecordChange } from '@/shared/changes/useRecordChange';

import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { findRelease, isCancelled, releaseId } from './release';

/** Ends signals of the member for good. */
export function useEndSignal({ api, events, texts, editType }: TwinProduct) {
  const t = useTwinText({ texts }, 'releases');
  const { isChanging, change } = useRecordChange(`ending/${editType}`);
  const renew = () => appEvents.emit(events.releases);
  return {
    isEnding: (release: PublishedSignalRecord) => isChanging(releaseId(release)),
    /** Gives whether the signal has ended. */
    async end(release: PublishedSignalRecord): Promise<boolean> {
      const id = releaseId(release);
      if (id === undefined) return false;
      return change(id, {
        about: [t('details.cancelSignal'), release.sign_name],
        send: () => cancelFollowSignal({ signal_id: id }),
        async isMade() {
          const found = await findRelease(api, id);
          return found !== undefined && isCancelled(found);
        },
        doneText: t('details.cancelSuccess'),
        place: t('tabs.myRelease'),
        onDone: renew,
        onUnanswered: renew,
      });
    },
  };
}
