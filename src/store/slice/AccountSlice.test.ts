import { configureStore } from '@reduxjs/toolkit';

import { post } from '@/core/http/client';
import type { MtAccount } from '@/core/trading/types';

import type { AppDispatch, RootState } from '../types';

import account, * as slice from './AccountSlice';
import auth, { setLoginInfo, setToken } from './AuthSlice';

jest.mock('@/core/http/client', () => ({ post: jest.fn() }));

interface Request {
  path: string;
  body: unknown;
  reply: (data: unknown) => Promise<void>;
  fail: (failure: unknown) => Promise<void>;
}

/** Requests that wait for their reply, in the order in which they went out. */
let requests: Request[] = [];
const settled = () => new Promise<void>((resolve) => setImmediate(resolve));

const createStore = () => configureStore({ reducer: { auth, account } });
let store: ReturnType<typeof createStore>;
const dispatch = ((action: never) => store.dispatch(action)) as AppDispatch;
const select = <T>(selector: (state: RootState) => T): T => selector(store.getState() as RootState);

beforeEach(() => {
  requests = [];
  jest.mocked(post).mockImplementation(
    (path, body) =>
      new Promise((resolve, reject) => {
        requests.push({
          path,
          body,
          reply(data) {
            resolve({ code: 200, message: '', data: data as never });
            return settled();
          },
          fail(failure) {
            reject(failure);
            return settled();
          },
        });
      }),
  );
  store = createStore();
});

/** The oldest request to the path that has no reply yet. */
function take(path: string): Request {
  const index = requests.findIndex((request) => request.path === path);
  const [request] = requests.splice(index, 1);
  if (index < 0 || !request) throw new Error(`${path} was not asked`);
  return request;
}

const live = { loginid: 1001, server_name: 'Live', server_host: 'wss://live' } as MtAccount;
const rows = (...symbols: string[]) => symbols.map((symbol, id) => ({ id, symbol }));
const shown = () => select(slice.selectTradeSymbol).map(({ symbol }) => symbol);

test('a visitor sees the public symbols', async () => {
  void dispatch(slice.loadIndexData());
  expect(select(slice.selectIsSkeletonLoading)).toBe(true);
  await take('/api/exchange/get_default_account').reply(null);
  const types = take('/api/symbol/type');
  expect(types.body).toEqual({ loginid: null });
  await types.reply([{ id: 5, type_name: 'Forex' }]);
  expect(select(slice.selectTradeTypes)).toEqual([
    { id: 5, type_name: 'Forex', title: 'Forex', type: 'Forex' },
    { id: -2, title: 'All', type: '' },
  ]);

  const symbols = take('/api/symbol/index');
  expect(symbols.body).toEqual({
    exchange_name: 'GPW-Rmfr_1',
    loginid: 0,
    type: 'Forex',
    keyword: '',
    page: 1,
    page_size: 15,
  });
  await symbols.reply({ list: rows('EURUSD', 'USDJPY'), total: 2 });
  expect(shown()).toEqual(['EURUSD', 'USDJPY']);
  expect(new Set(select(slice.selectTradeSymbol).map(({ uuid }) => uuid)).size).toBe(2);
  expect(select(slice.selectIsSkeletonLoading)).toBe(false);
});

describe('signed in', () => {
  beforeEach(() => dispatch(setToken('token')));

  test('the account is handed on before its symbols load', async () => {
    let connect = () => {};
    const onAccountReady = jest.fn(() => new Promise<void>((resolve) => (connect = resolve)));
    dispatch(slice.setSymbolInfo({ EURUSD: { digits: 5 } as never }));
    void dispatch(slice.loadIndexData({ onAccountReady }));
    await take('/api/exchange/get_default_account').reply(live);
    expect(onAccountReady).toHaveBeenCalledWith({
      server_name: 'Live',
      loginid: 1001,
      auth: '',
      server_host: 'wss://live',
    });
    // Open order forms read what the broker may have changed since; until then, what they had.
    const infos = take('/api/trade/symbol_info');
    expect(select(slice.selectSymbolInfoBySymbol('EURUSD'))).toEqual({ digits: 5 });
    await infos.reply({ EURUSD: { digits: 4 } });
    expect(select(slice.selectSymbolInfoBySymbol('EURUSD'))).toMatchObject({ digits: 4 });
    expect(requests).toEqual([]);
    connect();
    await settled();
    await take('/api/trade/get_type_list').reply('no list');
    expect(select(slice.selectTradeTypes).map(({ title }) => title)).toEqual(['Favorites', 'All']);
    expect(take('/api/trade/symbol').body).toMatchObject({ type: 'favorites', loginid: 1001 });
  });

  test('a failed hand-over hides the placeholders and loads no symbols', async () => {
    const onAccountReady = () => Promise.reject(new Error('gateway'));
    const start = dispatch(slice.loadIndexData({ onAccountReady }));
    await take('/api/exchange/get_default_account').reply(live);
    expect(await start).toMatchObject({ error: { message: 'gateway' } });
    expect(select(slice.selectIsSkeletonLoading)).toBe(false);
    expect(requests).toEqual([]);
  });

  test('the later of two accounts stays, in whichever order the replies come', async () => {
    const ready: number[] = [];
    const onAccountReady = ({ loginid }: { loginid: number }) => void ready.push(loginid);
    void dispatch(slice.loadIndexData({ onAccountReady }));
    void dispatch(slice.loadIndexData({ onAccountReady }));
    const late = take('/api/exchange/get_default_account');
    await take('/api/exchange/get_default_account').reply({ ...live, loginid: 2002 });
    await late.reply(live);
    expect(select(slice.selectAccountLoginId)).toBe(2002);
    expect(ready).toEqual([2002, 2002]);
  });
});

test('an account that was asked for under another login is dropped', async () => {
  dispatch(slice.setDefaultAccount({ ...live, loginid: 2002 }));
  void dispatch(slice.fetchDefaultAccount());
  dispatch(setLoginInfo({ token: 'next' }));
  await take('/api/exchange/get_default_account').reply(live);
  expect(select(slice.selectDefaultAccount)).toBeNull();
});

test.each([null, {}, []])(
  'who is told of no account by %j has none from then on, and the prices of visitors',
  async (nothing) => {
    const path = '/api/exchange/get_default_account';
    const load = () => void dispatch(slice.fetchDefaultAccount());
    const isAwaited = () => select(slice.selectIsAccountAwaited);
    load();
    await take(path).reply({ loginid: 0, server_host: 'wss://any' });
    dispatch(setLoginInfo({ token: 'newcomer' }));
    load();
    await take(path).fail(new Error('offline'));
    expect(isAwaited()).toBe(true);

    const onAccountReady = jest.fn();
    void dispatch(slice.loadIndexData({ onAccountReady }));
    await take(path).reply(nothing);
    expect(isAwaited()).toBe(false);
    expect(onAccountReady).toHaveBeenCalledWith(
      expect.objectContaining({ loginid: 0, server_host: 'wss://any' }),
    );
    take('/api/symbol/type');

    // Also after a login that ends before its account is known.
    dispatch(setLoginInfo({ token: 'next' }));
    dispatch(setLoginInfo({ token: 'another' }));
    expect(isAwaited()).toBe(true);
    load();
    await take(path).reply(nothing);
    expect(select(slice.selectDefaultAccount)).toMatchObject({ server_host: 'wss://any' });
  },
);

test('tabs that are loaded anew leave the member on theirs, unless it is gone', async () => {
  const types = (...titles: string[]) => titles.map((title) => ({ id: title.length, title }));
  const renewTo = async (...titles: string[]) => {
    void dispatch(slice.renewTradeTypes());
    await take('/api/symbol/type').reply(types(...titles));
    return select(slice.selectTradeTypes)[select(slice.selectTradeTypeIndex)]?.title;
  };
  void dispatch(slice.fetchTradeTypes());
  await take('/api/symbol/type').reply(types('Forex', 'Metals'));
  await take('/api/symbol/index').reply({ list: rows('EURUSD'), total: 1 });
  dispatch(slice.setTradeTypeIndex(1));
  expect(await renewTo('Oil', 'Forex', 'Metals')).toBe('Metals');
  expect(requests).toEqual([]);
  expect(await renewTo('Oil', 'Forex')).toBe('Oil');
  expect(take('/api/symbol/index').body).toMatchObject({ type: 'Oil', page: 1 });

  // Another account's come first.
  void dispatch(slice.renewTradeTypes());
  const late = take('/api/symbol/type');
  void dispatch(slice.fetchTradeTypes());
  await take('/api/symbol/type').reply(types('Shares'));
  await late.reply(types('Oil', 'Forex'));
  expect(select(slice.selectTradeTypes).map(({ title }) => title)).toEqual(['Shares', 'All']);
});

describe('pages of symbols', () => {
  const load = (type: string, page?: number) =>
    void dispatch(slice.fetchTradeSymbol({ type, page }));
  const paging = () => [shown().length, select(slice.selectHasMore), select(slice.selectPage)];
  const many = (count: number) => rows(...Array.from({ length: count }, (_, i) => `S${i}`));

  test('join until all are there', async () => {
    load('Forex', 1);
    await take('/api/symbol/index').reply({ list: many(15), total: 40 });
    expect(paging()).toEqual([15, true, 2]);
    load('Forex');
    await take('/api/symbol/index').reply({ list: many(15), total: 40 });
    load('Forex');
    await take('/api/symbol/index').reply({ list: many(10), total: 40 });
    expect(paging()).toEqual([40, false, 3]);
  });

  test('a late reply of the previous tab is dropped', async () => {
    load('Forex', 1);
    await take('/api/symbol/index').reply({ list: rows('EURUSD'), total: 2 });
    load('Forex');
    load('Metals', 1);
    const late = take('/api/symbol/index');
    await take('/api/symbol/index').reply({ list: rows('XAUUSD'), total: 2 });
    await late.reply({ list: rows('USDJPY'), total: 2 });
    expect(shown()).toEqual(['XAUUSD']);
    expect(paging()).toEqual([1, true, 2]);
  });

  test('a page on its way when the list is emptied is dropped', async () => {
    load('Forex', 1);
    dispatch(slice.resetTradeSymbol());
    await take('/api/symbol/index').reply({ list: rows('EURUSD'), total: 1 });
    expect(paging()).toEqual([0, true, 1]);
    expect(select(slice.selectTradeSymbolLoading)).toBe(false);
  });

  test.each([
    [new Error('Network busy'), 'Network busy'],
    [{ code: 500, message: 'Refused' }, '网络请求失败'],
  ])('a failure is told and ends the placeholders', async (failure, text) => {
    dispatch(slice.setIsSkeletonLoading(true));
    load('Forex', 1);
    await take('/api/symbol/index').fail(failure);
    expect(select(slice.selectTradeSymbolError)).toBe(text);
    expect(select(slice.selectIsSkeletonLoading)).toBe(false);
  });
});

describe('symbol specifications', () => {
  const ask = (symbol: string | string[]) => dispatch(slice.fetchSymbolInfo({ symbol }));

  test('only missing ones are asked for', async () => {
    dispatch(slice.setDefaultAccount(live));
    dispatch(slice.setSymbolInfoProperty({ symbol: 'A', property: 'digits', value: 5 }));
    void ask(['A', 'B', 'C']);
    const request = take('/api/trade/symbol_info');
    expect(request.body).toEqual({ symbol: 'B,C', exchange_name: 'Live', loginid: 1001 });
    await request.reply({ B: { digits: 2 }, C: { digits: 3 } });
    expect(select(slice.selectSymbolInfo)).toMatchObject({
      A: { digits: 5 },
      B: { digits: 2 },
      C: { digits: 3 },
    });
    await ask(['A', 'B']);
    expect(requests).toEqual([]);
  });

  test('all known ones are renewed at once, but for what has changed meanwhile', async () => {
    dispatch(slice.setSymbolInfo({ A: { digits: 1 } as never, B: { digits: 1 } as never }));
    void dispatch(slice.renewSymbolInfo());
    const request = take('/api/trade/symbol_info');
    expect(request.body).toMatchObject({ symbol: 'A,B' });
    dispatch(slice.setSymbolInfoProperty({ symbol: 'B', property: 'is_favorite', value: 1 }));
    await request.reply({ A: { digits: 2 }, B: { digits: 2, is_favorite: 0 } });
    expect(select(slice.selectSymbolInfo)).toMatchObject({
      A: { digits: 2 },
      B: { digits: 1, is_favorite: 1 },
    });
  });

  test('those of the account before are dropped', async () => {
    dispatch(slice.setDefaultAccount(live));
    void ask('A');
    dispatch(slice.setDefaultAccount({ ...live, loginid: 2002 }));
    await take('/api/trade/symbol_info').reply({ A: { digits: 2 } });
    expect(select(slice.selectSymbolInfo)).toEqual({});
  });

  test('a symbol that the server does not know is no failure, a reply without any is one', async () => {
    for (const nothing of [{}, [], { A: null }, { A: [] }]) {
      const asked = ask('A');
      await take('/api/trade/symbol_info').reply(nothing);
      expect(await asked).not.toHaveProperty('error');
      expect(select(slice.selectSymbolInfo)).toEqual({});
    }
    const asked = ask('A');
    await take('/api/trade/symbol_info').reply(null);
    expect(await asked).toMatchObject({ error: { message: '获取品种信息失败' } });
  });
});

test('what shows without an account', () => {
  dispatch(slice.updateCurrentAccount({ balance: 5 }));
  expect(select(slice.selectDefaultAccount)).toBeNull();
  expect(select(slice.selectAccountLoginId)).toBe(0);
  expect(select(slice.selectAccountCurrency)).toBe('USD');
  expect(select(slice.selectAccountType)).toBe('MT4');
  expect(select(slice.selectAccountMargin)).toBeNaN();
  expect(select(slice.selectAccountMarginFree)).toBe('Demo');
});
