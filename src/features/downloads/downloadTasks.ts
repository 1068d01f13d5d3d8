import type { DownloadCenterQuery, DownloadCenterTask } from '@/core/api/ibApi';

export const STATUS_TABS = ['all', 'success', 'failed', 'downloading'] as const;
export type StatusTab = (typeof STATUS_TABS)[number];

/** What each tab asks the server for. */
const TAB_STATUS = { all: undefined, success: 2, failed: 3, downloading: 1 } as const;

interface Filters {
  page: number;
  pageSize: number;
  activeStatusTab: StatusTab;
  searchKeyword: string;
  moduleName: string;
  sceneType: number;
}

export const buildDownloadCenterListParams = (filters: Filters): DownloadCenterQuery => ({
  page: filters.page,
  page_size: filters.pageSize,
  scene_type: filters.sceneType || undefined,
  status: TAB_STATUS[filters.activeStatusTab],
  file_name: filters.searchKeyword.trim() || undefined,
  module_name: filters.moduleName.trim() || undefined,
});

export const getDownloadCenterRowKey = ({ task_id, id }: DownloadCenterTask): string =>
  String(task_id ?? '') || String(id ?? '');

type Status = DownloadCenterTask['status'];

export const isDownloadCenterProgressStatus = (status: Status): boolean =>
  [0, 1].includes(Number(status));

export const isDownloadCenterSelectableStatus = (status: Status): boolean =>
  [0, 1, 2, 3].includes(Number(status));

/** A task may have moved on since the server looked for those of the tab. */
export const isInTab = ({ status }: DownloadCenterTask, tab: StatusTab): boolean =>
  tab === 'all' ||
  (tab === 'downloading'
    ? isDownloadCenterProgressStatus(status)
    : Number(status) === TAB_STATUS[tab]);

type ReadyTask = DownloadCenterTask & { download_url: string };

export const isDownloadCenterDownloadableItem = (task: DownloadCenterTask): task is ReadyTask =>
  Number(task.status) === 2 && Boolean(task.download_url);

export const getDownloadCenterDownloadableSelectedItems = (
  tasks: readonly DownloadCenterTask[],
  selectedKeys: readonly string[],
): ReadyTask[] =>
  tasks
    .filter((task) => selectedKeys.includes(getDownloadCenterRowKey(task)))
    .filter(isDownloadCenterDownloadableItem);

export const hasDownloadCenterProgressItem = (tasks: readonly DownloadCenterTask[]): boolean =>
  tasks.some(({ status }) => isDownloadCenterProgressStatus(status));

/** Each task once; those without a key cannot be told apart, and all stay. */
export function dedupeDownloadCenterItemsByKey(
  tasks: readonly DownloadCenterTask[],
): readonly DownloadCenterTask[] {
  const keys = tasks.map(getDownloadCenterRowKey);
  return tasks.filter((_, index) => !keys[index] || keys.indexOf(keys[index]) === index);
}

export const removeDownloadCenterItemsByIds = (
  tasks: readonly DownloadCenterTask[],
  keys: readonly string[],
): readonly DownloadCenterTask[] =>
  keys.length === 0 ? tasks : tasks.filter((task) => !keys.includes(getDownloadCenterRowKey(task)));

/** Each task as the server tells it now; those that it does not name stay. */
export function mergeDownloadCenterItemsByKey(
  tasks: readonly DownloadCenterTask[],
  renewed: readonly DownloadCenterTask[],
): readonly DownloadCenterTask[] {
  const byKey = new Map(renewed.map((task) => [getDownloadCenterRowKey(task), task]));
  // Tasks without a key cannot be told apart.
  byKey.delete('');
  return tasks.map((task) => byKey.get(getDownloadCenterRowKey(task)) ?? task);
}
