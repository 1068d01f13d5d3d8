import type { InternalAxiosRequestConfig } from 'axios';

import { request } from '../http/client';
import { Toast } from '../toast';

import { getPopupAdsListApi } from './contentApi';
import { crossFollowApi } from './followApi';
import { getDownloadCenterConfig } from './ibApi';
import { getMyMembersStatic } from './ibCustomersApi';
import { exportIbReport, getCategorySymbolList, getIbReportList } from './ibReportsApi';
import { getMaterialList, initPromoSearch } from './promotionApi';

let code = 200;
let reply: object = {};
const sent: InternalAxiosRequestConfig[] = [];

/** Stands in for the server: keeps what was sent and answers with `code`. */
request.defaults.adapter = async (config) => {
  sent.push(config);
  const data = { code, message: 'Too many rows', data: null, ...reply };
  return { data, config, status: 200, statusText: '', headers: {} };
};

beforeEach(() => {
  code = 200;
  reply = {};
  sent.length = 0;
});

test.each<[string, () => Promise<unknown>, Partial<InternalAxiosRequestConfig>]>([
  [
    'the material kind ends the path',
    () => initPromoSearch({}, 'landings_filters'),
    { method: 'post', url: '/api/promo/search/landings_filters', data: '{}' },
  ],
  [
    'and the body goes along',
    () =>
      getMaterialList(
        { page: 1, page_size: 10, activity_type: '', size: '', lang: 'en' },
        'gifs_filters',
      ),
    {
      url: '/api/promo/material/gifs_filters',
      data: '{"page":1,"page_size":10,"activity_type":"","size":"","lang":"en"}',
    },
  ],
  ['popup ads are asked for without a body', getPopupAdsListApi, { data: undefined }],
  ['symbols of every server need no argument', getCategorySymbolList, { data: '{}' }],
  [
    'the download settings come by query',
    () => getDownloadCenterConfig({ scene_type: 1 }),
    { method: 'get', params: { scene_type: 1 }, data: undefined },
  ],
  [
    'cross-platform copies have their own way to end',
    () => crossFollowApi.cancelCopy({ copy_id: 7 }),
    { url: '/api/follow2/cancel_follow', data: '{"copy_id":7}' },
  ],
  [
    'and their own settings',
    crossFollowApi.getFollowConfig,
    { url: '/api/comm/follow2_config', data: undefined },
  ],
])('%s', async (_, call, expected) => {
  await call();
  expect(sent).toEqual([expect.objectContaining(expected)]);
});

test('a refused export is left to its screen, a refused list shows why', async () => {
  const toast = jest.spyOn(Toast, 'error');
  code = 500;
  await expect(exportIbReport({ search_between: 3 })).rejects.toMatchObject({
    code: 500,
    message: 'Too many rows',
  });
  expect(toast).not.toHaveBeenCalled();

  const query = { page: 1, page_size: 10, search_between: 3 };
  await expect(getIbReportList(query)).rejects.toMatchObject({ code: 500 });
  expect(toast.mock.lastCall?.[0]).toBe('Too many rows');
});

test('the figures of customers may come without data of their own', async () => {
  reply = { mt_new: 3 };
  expect((await getMyMembersStatic({})).data.mt_new).toBe(3);
  reply = { data: { mt_new: 4 } };
  expect((await getMyMembersStatic({})).data.mt_new).toBe(4);
});

test.each([
  [{ duplicate: true }, true],
  [{ data: { duplicate: true } }, true],
  [{ data: { module_name: 'Customers' } }, undefined],
])('a file asked for twice is known by %j: %j', async (answer, duplicate) => {
  reply = answer;
  const { data } = await exportIbReport({ search_between: 3 });
  expect(data.duplicate).toBe(duplicate);
});
