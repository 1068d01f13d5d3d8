import { useState } from 'react';

import type { DownloadCenterTask } from '@/core/api/ibApi';

import { getDownloadCenterRowKey, isDownloadCenterSelectableStatus } from './downloadTasks';

/** The keys of the selected tasks. Whatever leaves the list leaves them too, once another has come. */
export function useTaskSelection(tasks: readonly DownloadCenterTask[], isLoading: boolean) {
  const [selected, setSelected] = useState<readonly string[]>([]);
  const selectable = new Set(
    tasks
      .filter(({ status }) => isDownloadCenterSelectableStatus(status))
      .map(getDownloadCenterRowKey),
  );
  const kept = selected.filter((key) => selectable.has(key));
  if (!isLoading && kept.length < selected.length) setSelected(kept);

  return {
    selected: kept,
    toggle(task: DownloadCenterTask) {
      const key = getDownloadCenterRowKey(task);
      if (!selectable.has(key)) return;
      setSelected((keys) =>
        keys.includes(key) ? keys.filter((other) => other !== key) : [...keys, key],
      );
    },
    clear: () => setSelected([]),
  };
}
