import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { useLoaded } from '@/components/lists/useLoaded';
import { usePagedList } from '@/components/lists/usePagedList';
import { cancelPammSignal } from '@/core/api/pammApi';
import { SIGNAL_EDIT_TYPE } from '@/core/api/signalProfileApi';
import {
  archiveQelSignal,
  getPublishedQelCounts,
  getPublishedQelSignals,
  type PublishedSmartCopySignal,
} from '@/core/api/smartCopyPublisherApi';
import { appEvents } from '@/core/events';
import { useAppEvent } from '@/core/hooks/useAppEvent';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useRecordChange } from '@/shared/changes/useRecordChange';

import { usePublishAudit } from '../../pieces/publish/usePublishAudit';
import { pulledWith } from '../../pieces/pulledWith';

import {
  auditsOf,
  findRelease,
  isCancelled,
  releaseId,
  RELEASES,
  renewReleases,
  toEditForm,
} from './release';

/** The signals that the member publishes, or those that are over, and how many there are of each. */
export function useReleases(kind: keyof typeof RELEASES) {
  const counts = useLoaded([], getPublishedQelCounts);
  // What one list says of it holds for the other, which may not say it.
  const [editRate, setEditRate] = useState('');
  const list = usePagedList({
    query: { status: RELEASES[kind] },
    async load(query, { page, pageSize }) {
      const { data } = await getPublishedQelSignals({ ...query, page, page_size: pageSize });
      const { list: rows, config, ...shared } = data;
      if (config?.qel_edit_rate) setEditRate(String(config.qel_edit_rate));
      return { rows, ...shared };
    },
    idOf: releaseId,
  });
  useAppEvent('qelRelease:refresh', () => {
    list.reload();
    return counts.refresh();
  });
  return { counts: counts.data, list: pulledWith(list, counts), editRate };
}

export type ReleasesShown = ReturnType<typeof useReleases>['list'];

/** What reviews say of the signals in a list. */
export function useReleaseAudit(list: ReleasesShown, editRate: string) {
  const { t } = useTranslation('qelRelease');
  const { goToQelEditSignal } = useAppNavigation();
  return usePublishAudit({
    list,
    idOf: releaseId,
    auditsOf,
    editType: SIGNAL_EDIT_TYPE.SMART_COPY,
    cancelPublication: (id, { signal_id }) => cancelPammSignal({ signal_id: signal_id || id }),
    isCancelled,
    find: (id) => findRelease((release) => String(releaseId(release)) === String(id)),
    place: t('myRelease.title'),
    onWithdrawn: renewReleases,
    onModify: (release, reason) => goToQelEditSignal(toEditForm(release, editRate, reason)),
  });
}

/** Ends signals for good. */
export function useEndRelease() {
  const { t } = useTranslation('qelRelease');
  const { isChanging, change } = useRecordChange(`ending/${SIGNAL_EDIT_TYPE.SMART_COPY}`);
  return {
    isEnding: ({ uuid }: PublishedSmartCopySignal) => isChanging(uuid),
    /** Gives whether the signal has ended. */
    end: ({ uuid, strategy_name }: PublishedSmartCopySignal) =>
      change(uuid, {
        about: [t('archiveSignal.title'), strategy_name],
        send: () => archiveQelSignal({ uuid }),
        async isMade() {
          const found = await findRelease((release) => release.uuid === uuid);
          return found !== undefined && isCancelled(found);
        },
        doneText: t('archiveSignal.messages.archiveSuccess'),
        place: t('myRelease.title'),
        onDone() {
          appEvents.emit('qelReleaseArchivingSuccess');
          renewReleases();
        },
        onUnanswered: renewReleases,
      }),
  };
}
