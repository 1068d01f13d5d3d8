import dayjs from 'dayjs';

import type { DownloadCenterTask } from '@/core/api/ibApi';

import {
  buildDownloadCenterListParams,
  getDownloadCenterRowKey,
  mergeDownloadCenterItemsByKey,
} from './downloadTasks';
import { formatFileSize, formatTimestamp, getStatusText } from './taskTexts';

const task = (part: Partial<DownloadCenterTask>): DownloadCenterTask => ({
  task_id: '',
  status: 2,
  file_name: '',
  module_name: '',
  ...part,
});

test.each([
  [1023, '1023 B'],
  ['1024', '1.00 KB'],
  [1048576, '1.00 MB'],
  [5 * 1024 ** 4, '5120.00 GB'],
  [0, '0 B'],
  [-1, '--'],
  ['', '--'],
  [undefined, '--'],
])('a size of %j reads %s', (size, text) => expect(formatFileSize(size)).toBe(text));

test('times come in seconds or in milliseconds', () => {
  const seconds = dayjs('2024-03-07T14:05:09').unix();
  for (const time of [seconds, String(seconds), seconds * 1000]) {
    expect(formatTimestamp(time)).toBe('2024-03-07 14:05:09');
  }
  expect([0, -5, 'x', null].map(formatTimestamp)).toEqual(['--', '--', '--', '--']);
});

test.each([
  [{ status: 0 }, 'Exporting (0%)'],
  [{ status: '1', download_progress: '41.5' }, 'Exporting (42%)'],
  [{ status: 1, download_progress: 150 }, 'Exporting (100%)'],
  [{ status: 1, download_progress: -5 }, 'Exporting (0%)'],
  [{ status: 2 }, 'Exported'],
  [{ status: 3 }, 'Export failed'],
])('%j reads %s', (part, text) => expect(getStatusText(task(part)).text).toBe(text));

test('a task without an id of its own goes by its number', () => {
  expect(getDownloadCenterRowKey(task({ id: 7 }))).toBe('7');
  expect(getDownloadCenterRowKey(task({ task_id: 'T1', id: 7 }))).toBe('T1');
});

test('filters without a value are not sent', () => {
  const page = { page: 2, pageSize: 10, sceneType: 0 };
  expect(
    buildDownloadCenterListParams({
      ...page,
      activeStatusTab: 'all',
      searchKeyword: ' ',
      moduleName: '',
    }),
  ).toEqual({ page: 2, page_size: 10 });
  expect(
    buildDownloadCenterListParams({
      ...page,
      sceneType: 2,
      activeStatusTab: 'downloading',
      searchKeyword: ' may ',
      moduleName: 'trade',
    }),
  ).toEqual({
    page: 2,
    page_size: 10,
    scene_type: 2,
    status: 1,
    file_name: 'may',
    module_name: 'trade',
  });
});

test('tasks take their news and keep their places', () => {
  const [first, second] = [task({ task_id: 'a', status: 1 }), task({ task_id: 'b', status: 1 })];
  const done = task({ task_id: 'b', status: 2 });
  expect(mergeDownloadCenterItemsByKey([first, second], [done])).toEqual([first, done]);
});
