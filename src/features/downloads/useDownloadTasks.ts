import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import { usePagedList } from '@/components/lists/usePagedList';
import { getDownloadCenterConfig, getDownloadCenterList } from '@/core/api/ibApi';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import {
  buildDownloadCenterListParams,
  dedupeDownloadCenterItemsByKey,
  getDownloadCenterRowKey,
  hasDownloadCenterProgressItem,
  isInTab,
  removeDownloadCenterItemsByIds,
  type StatusTab,
} from './downloadTasks';

/** Milliseconds between two looks at tasks that the server works on. */
const POLLING_INTERVAL = 2500;

/** The tasks that the filters find, which follow the server's work on them. */
export function useDownloadTasks() {
  const { name, params } = useAppRoute('downloadCenter');
  const sceneType = name === 'personalDownloadCenter' ? 2 : 1;
  const wantedModule = params.moduleName ?? '';

  const config = useLoaded([sceneType, wantedModule], ([scene_type]) =>
    getDownloadCenterConfig({ scene_type }),
  );
  const modules = Object.entries(config.data?.module_names ?? {}).map(([value, label]) => ({
    value,
    label: String(label),
  }));
  const [chosenModule, chooseModule] = useState<{ instead: string; value: string }>();
  const isWantedKnown = modules.some(({ value }) => value === wantedModule);
  const moduleName =
    chosenModule?.instead === wantedModule ? chosenModule.value : isWantedKnown ? wantedModule : '';

  const [activeStatusTab, setTab] = useState<StatusTab>('all');
  const [searchKeyword, setKeyword] = useState('');
  // The first request for a module waits until it is known to exist.
  const isWaiting = wantedModule !== '' && config.status === 'loading';
  const list = usePagedList({
    query: isWaiting ? null : { activeStatusTab, searchKeyword, moduleName, sceneType },
    idOf: getDownloadCenterRowKey,
    renewsAtOnce: true,
    async load(filters, { page, pageSize, isRenewal }) {
      const { data } = await getDownloadCenterList(
        buildDownloadCenterListParams({ ...filters, page, pageSize }),
        { isBackground: isRenewal },
      );
      const rows = data.list.filter((task) => isInTab(task, filters.activeStatusTab));
      return { rows: dedupeDownloadCenterItemsByKey(rows), total: Number(data.total) || 0 };
    },
  });

  // Deleted tasks are hidden at once; a list asked for before that may bring them again.
  const [deletedKeys, setDeletedKeys] = useState<readonly string[]>([]);
  const tasks = removeDownloadCenterItemsByIds(list.rows, deletedKeys);
  const isOutdated = tasks.length < list.rows.length;

  const renewalRef = useRef<Promise<void>>(undefined);
  const renew = () =>
    (renewalRef.current ??= list.renew().finally(() => (renewalRef.current = undefined)));
  const poll = useEffectEvent(() => void renew());
  const isPolling = isOutdated || hasDownloadCenterProgressItem(tasks);
  useEffect(() => {
    if (!isPolling) return;
    const timer = setInterval(poll, POLLING_INTERVAL);
    return () => clearInterval(timer);
  }, [isPolling]);

  const isLoading = isWaiting || (isOutdated && tasks.length === 0);
  return {
    list: { ...list, rows: tasks, status: isLoading ? 'loading' : list.status } as typeof list,
    modules,
    filters: { activeStatusTab, searchKeyword, moduleName },
    setTab,
    setKeyword,
    setModule: (value: string) => chooseModule({ instead: wantedModule, value }),
    /** Asks for all that is shown once more, after a request that is on its way. */
    async renewAfresh(): Promise<void> {
      await renewalRef.current;
      await renew();
    },
    hide: (keys: readonly string[]) => setDeletedKeys((deleted) => [...deleted, ...keys]),
  };
}
