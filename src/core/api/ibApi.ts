import { ask, formed } from '../http/ask';
import { get, post, type RequestOptions } from '../http/client';
import type { Numeric } from '../trading/types';

import type { Id, Page, PageQuery } from './shapes';

// Rewards widget

export const getIbWidgetToken = (params: object = {}) =>
  ask<{ token: string }>({}, '/api/agent/get_ib_widget_token', params);

// Download centre

export const getDownloadCenterConfig = (params: { scene_type: number }) =>
  formed<{ module_names: Record<string, string> }>(
    { module_names: {} },
    get('/api/download_center/config', params),
  );

/** An export that the server produces, or has produced. */
export interface DownloadCenterTask {
  task_id: Id;
  /** Names older tasks that have no `task_id`. */
  id?: Id;
  /** 0 queued, 1 generating, 2 ready, 3 failed. */
  status: Id;
  /** In percent. */
  download_progress?: Numeric;
  file_name: string;
  module_name: string;
  /** In bytes. */
  file_size?: Numeric;
  /** Unix time, in seconds or in milliseconds. */
  created_at?: Numeric;
  generated_at?: Numeric;
  download_url?: string;
}

export interface DownloadCenterQuery extends PageQuery {
  /** 1 for the broker's wing, 2 for the member's own exports. */
  scene_type?: number;
  /** 1 finds queued tasks too. */
  status?: 1 | 2 | 3;
  file_name?: string;
  module_name?: string;
}

export const getDownloadCenterList = (filter: DownloadCenterQuery, options?: RequestOptions) =>
  ask<Page<DownloadCenterTask>>(
    { list: [], total: 0 },
    '/api/download_center/list',
    filter,
    options,
  );

export const retryDownloadCenterTask = (params: { task_id: Id }) =>
  post('/api/download_center/retry', params);

export const batchDeleteDownloadCenterTask = (params: { task_ids: Id[] }) =>
  post('/api/download_center/batch_delete', params);

// Symbols

export const getSymbolList = (params: object) => post('/api/symbol/search', params);
export { getTradeAccountSymbolApi } from './tradeApi';
