import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import type { UserInfo } from '@/core/types';
import auth, { setUserInfo } from '@/store/slice/AuthSlice';

import type { Cursor, ListPage } from './pagedListState';
import { keysOf } from './rowKeys';
import { usePagedList, type PagedListResult } from './usePagedList';

type Row = { id?: number; name?: string };
type Options = Partial<Parameters<typeof usePagedList<string, Row>>[0]>;

const rows = (...ids: number[]): Row[] => ids.map((id) => ({ id }));

/** A list of two rows a page whose requests the test answers one by one. */
function setUp(initialProps: Options = {}) {
  const store = configureStore({ reducer: { auth } });
  const signIn = (id: string) => act(() => void store.dispatch(setUserInfo({ id } as UserInfo)));
  const requests: {
    asked: string;
    page: number;
    cursor?: Cursor;
    answer: (reply: ListPage<Row>) => Promise<void>;
    fail: () => Promise<void>;
  }[] = [];
  const load: NonNullable<Options['load']> = (query, { page, pageSize, cursor }) =>
    new Promise((resolve, reject) =>
      requests.push({
        page,
        cursor,
        asked: `${query} ${page}${pageSize === 2 ? '' : ` of ${pageSize}`}`,
        answer: (reply) => act(async () => resolve(reply)),
        fail: () => act(async () => reject(new Error())),
      }),
    );
  const hook = renderHook(
    (options: Options) =>
      usePagedList<string, Row>({
        query: 'open',
        load,
        idOf: (row) => row.id,
        pageSize: 2,
        ...options,
      }),
    {
      initialProps,
      wrapper: ({ children }: { children: ReactNode }) => (
        <Provider store={store}>{children}</Provider>
      ),
    },
  );
  const shown = () => ({
    ids: hook.result.current.rows.map((row) => row.id),
    status: hook.result.current.status,
    hasMore: hook.result.current.hasMore,
  });
  return { ...hook, list: () => hook.result.current, shown, requests, signIn };
}

test('adds pages until one is not full, and shows a row that comes again once, renewed', async () => {
  const { list, shown, requests } = setUp();
  expect(shown()).toEqual({ ids: [], status: 'loading', hasMore: false });
  await requests[0]!.answer({ rows: rows(1, 2) });
  act(() => {
    list().loadMore();
    list().loadMore();
  });
  expect(shown()).toEqual({ ids: [1, 2], status: 'loadingMore', hasMore: true });
  await requests[1]!.answer({ rows: [{ id: 2, name: 'renewed' }] });
  expect(shown()).toEqual({ ids: [1, 2], status: 'idle', hasMore: false });
  expect(list().rows[1]).toEqual({ id: 2, name: 'renewed' });
  act(() => list().loadMore());
  expect(requests.map(({ asked }) => asked)).toEqual(['open 1', 'open 2']);
});

test.each([
  ['a total above what was asked for', { rows: rows(1), total: 3 }, true],
  ['a total that a full page reaches', { rows: rows(1, 2), total: 2 }, false],
  ['the server’s own word', { rows: rows(1, 2), hasMore: false }, false],
  ['a missing list', { rows: null }, false],
])('knows whether more follows, by %s', async (_, reply, hasMore) => {
  const { shown, requests } = setUp();
  await requests[0]!.answer(reply);
  expect(shown().hasMore).toBe(hasMore);
});

test('drops what another query, refresh or member has overtaken', async () => {
  const { list, shown, requests, rerender, signIn } = setUp({ keepsRows: true });
  await requests[0]!.answer({ rows: rows(1, 2) });
  act(() => list().loadMore());
  rerender({ keepsRows: true, query: 'closed' });
  expect(shown()).toEqual({ ids: [1, 2], status: 'loading', hasMore: false });
  await requests[1]!.answer({ rows: rows(3, 4) });
  expect(shown().ids).toEqual([1, 2]);
  await requests[2]!.answer({ rows: rows(5) });
  expect(shown()).toEqual({ ids: [5], status: 'idle', hasMore: false });

  rerender({ keepsRows: true, query: 'refused' });
  await requests[3]!.fail();
  expect(shown()).toEqual({ ids: [], status: 'failed', hasMore: false });
  rerender({ keepsRows: true, query: 'closed' });
  await requests[4]!.answer({ rows: rows(5) });

  act(() => void list().refresh());
  expect(shown()).toMatchObject({ ids: [5], status: 'refreshing' });
  signIn('another member');
  expect(shown()).toMatchObject({ ids: [], status: 'loading' });
  await requests[5]!.answer({ rows: rows(6) });
  expect(shown().ids).toEqual([]);
  await requests[6]!.answer({ rows: rows(7) });
  expect(shown().ids).toEqual([7]);
});

test('a failure leaves the rows alone and can be made up for', async () => {
  const { list, shown, requests, rerender } = setUp();
  await requests[0]!.fail();
  expect(shown()).toEqual({ ids: [], status: 'failed', hasMore: false });
  act(() => list().retry?.());
  expect(shown().status).toBe('loading');
  await requests[1]!.answer({ rows: rows(1, 2) });

  act(() => list().loadMore());
  await requests[2]!.fail();
  expect(shown()).toMatchObject({ ids: [1, 2], status: 'failed' });
  act(() => list().loadMore()); // Reaching the end again asks for nothing by itself.
  act(() => list().retry?.());
  await requests[3]!.answer({ rows: rows(3, 4) });
  expect(shown().ids).toEqual([1, 2, 3, 4]);

  act(() => void list().refresh());
  await requests[4]!.fail();
  expect(shown()).toEqual({ ids: [1, 2, 3, 4], status: 'idle', hasMore: true });

  rerender({ canRetry: false });
  act(() => list().loadMore());
  await requests[5]!.fail();
  expect(list().retry).toBeUndefined();
  expect(requests.map(({ asked }) => asked.slice(-1)).join('')).toBe('112213');
});

test('until a page has come a pull doesn’t let the list read as empty', async () => {
  const { list, shown, requests } = setUp();
  await requests[0]!.fail();
  act(() => void list().refresh());
  expect(shown().status).toBe('loading');
  await requests[1]!.answer({ rows: [] });
  act(() => void list().refresh());
  expect(shown().status).toBe('refreshing');
});

test('what did not come stays known', async () => {
  type Sums = ListPage<Row> & { fee?: number };
  const { list, shown, requests, rerender } = setUp();
  const sums = () => {
    const { firstPage, newestPage } = list() as PagedListResult<Row, Sums>;
    return [firstPage?.fee, newestPage?.fee];
  };
  await requests[0]!.answer({ rows: rows(1, 2), fee: 5 } as Sums);
  act(() => list().loadMore());
  await requests[1]!.answer({ rows: undefined, hasMore: true });
  expect(shown()).toEqual({ ids: [1, 2], status: 'idle', hasMore: true });
  act(() => list().loadMore());
  await requests[2]!.answer({ rows: rows(3), fee: 7 } as Sums);
  expect([shown().ids, ...sums()]).toEqual([[1, 2, 3], 5, 7]);

  act(() => void list().refresh());
  await requests[3]!.answer({ rows: null });
  expect([shown().ids, ...sums()]).toEqual([[1, 2, 3], 5, 7]);
  expect(requests.map(({ asked }) => asked.slice(-1)).join('')).toBe('1221');

  rerender({ keepsRows: true, query: 'closed' });
  await requests[4]!.answer({ rows: null });
  expect([shown().ids, ...sums()]).toEqual([[], undefined, undefined]);
});

test('a server that knows no pages ends the list with the second one', async () => {
  const { list, shown, requests } = setUp({ idOf: undefined });
  await requests[0]!.answer({ rows: rows(1, 2, 3) });
  act(() => list().loadMore());
  await requests[1]!.answer({ rows: rows(1, 2, 3) });
  expect(shown()).toEqual({ ids: [1, 2, 3], status: 'idle', hasMore: false });
});

test('loads nothing without a query', () => {
  const { shown, requests } = setUp({ query: null });
  expect(shown()).toEqual({ ids: [], status: 'idle', hasMore: false });
  expect(requests).toEqual([]);
});

test('shows each row that comes, and gives none the key of another', async () => {
  const { list, requests } = setUp();
  await requests[0]!.answer({ rows: [{ id: 1 }, { id: 1 }, {}, {}, { id: 0 }] });
  act(() => list().loadMore());
  await requests[1]!.answer({ rows: [{ id: 1, name: 'renewed' }, { id: 1 }, {}, { id: 0 }] });
  expect(list().rows.map(({ id, name }) => name ?? id)).toEqual([
    ...[1, 'renewed', undefined, undefined, 0],
    ...[1, undefined, 0],
  ]);
  expect(keysOf(list())).toEqual(['1', '#1', '#2', '#3', '#4', '#5', '#6', '#7']);
});

test('renews page by page without a word, unless the list has changed meanwhile', async () => {
  const { list, shown, requests } = setUp();
  await requests[0]!.answer({ rows: rows(1, 2), total: 5 });
  act(() => list().loadMore());
  await requests[1]!.answer({ rows: rows(3, 4), total: 5 });

  act(() => void list().renew());
  await requests[2]!.answer({ rows: [{ id: 9 }, { id: 1, name: 'renewed' }], total: 6 });
  expect(shown()).toEqual({ ids: [1, 2, 3, 4], status: 'idle', hasMore: true });
  await requests[3]!.answer({ rows: rows(2, 3), total: 6 });
  expect(list().rows).toEqual([{ id: 9 }, { id: 1, name: 'renewed' }, { id: 2 }, { id: 3 }]);

  act(() => void list().renew());
  act(() => list().loadMore());
  await requests[4]!.answer({ rows: rows(7) });
  await requests[5]!.answer({ rows: rows(4, 5), total: 6 });
  expect(shown()).toEqual({ ids: [9, 1, 2, 3, 4, 5], status: 'idle', hasMore: false });

  act(() => void list().renew());
  await requests[6]!.answer({ rows: rows(1, 2) });
  await requests[7]!.fail();
  expect(shown()).toEqual({ ids: [9, 1, 2, 3, 4, 5], status: 'idle', hasMore: false });
  act(() => void list().renew());
  await requests[8]!.answer({ rows: rows(1) });
  expect(shown()).toEqual({ ids: [1], status: 'idle', hasMore: false });
  expect(requests.map(({ asked }) => asked.slice(-1)).join('')).toBe('121213121');
});

test('renews all at once where the server gives as many rows as it is asked for', async () => {
  const { list, shown, requests } = setUp({ renewsAtOnce: true });
  await requests[0]!.answer({ rows: rows(1, 2) });
  act(() => list().loadMore());
  await requests[1]!.answer({ rows: rows(3, 4) });
  act(() => void list().renew());
  await requests[2]!.answer({ rows: rows(9, 1, 2, 3) });
  expect(shown()).toEqual({ ids: [9, 1, 2, 3], status: 'idle', hasMore: true });
  act(() => list().loadMore());
  expect(requests.slice(2).map(({ asked }) => asked)).toEqual(['open 1 of 4', 'open 3']);
});

const upTo = (last: number, first = 1) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

// Of 12 rows, 10 are known. More than three pages are asked for only to find a row that has left these.
test.each([
  ['a new row', [13, ...upTo(12)], 3, [13, ...upTo(10)]],
  ['a row that has come to the top', [9, ...upTo(8), 10, 11, 12], 3, [9, ...upTo(8), 10]],
  ['two rows in each other’s place', [1, 2, 8, 4, 5, 6, 7, 3, ...upTo(12, 9)], 4, undefined],
  ['a row that is gone', [1, ...upTo(12, 3)], 5, [1, ...upTo(11, 3)]],
  ['a gap below many new rows', [...upTo(20, 13), ...upTo(12)], 3, upTo(18, 13)],
  ['an end among the first rows', upTo(3), 2, upTo(3)],
])('a long list renews its top, with %s', async (_, now, pages, renewed = now.slice(0, 10)) => {
  for (const hasCursors of [false, true]) {
    const { list, shown, requests, unmount } = setUp({ renewsTop: true });
    let answered = 0;
    async function serve(ids: number[]): Promise<void> {
      for (; answered < requests.length; answered += 1) {
        const { page, cursor, answer } = requests[answered]!;
        const start = cursor ? ids.indexOf(Number(cursor.last)) + 1 : (page - 1) * 2;
        const rowsOfPage = rows(...ids.slice(start, start + 2));
        const last = rowsOfPage.at(-1)?.id ?? null;
        await answer({ rows: rowsOfPage, cursor: hasCursors ? { last } : undefined });
      }
    }
    async function loadMore(ids: number[]): Promise<void> {
      act(() => list().loadMore());
      await serve(ids);
    }
    await serve(upTo(12));
    while (list().rows.length < 10) await loadMore(upTo(12));

    answered = requests.length;
    act(() => void list().renew());
    await serve(now);
    expect(shown()).toMatchObject({ ids: renewed, status: 'idle' });
    expect(requests).toHaveLength(5 + pages);
    while (shown().hasMore) await loadMore(now);
    expect(shown().ids).toEqual(now);
    unmount();
  }
});

test('a long list whose pages share a row goes on behind them after its renewal', async () => {
  const { list, shown, requests } = setUp({ renewsTop: true });
  // Orders that were closed in the same second may change places from one request to the next.
  const pages = [rows(1, 2), rows(2, 3), rows(4, 5)];
  for (const page of pages) {
    act(() => list().loadMore());
    await requests.at(-1)!.answer({ rows: page });
  }
  act(() => void list().renew());
  for (const page of pages) await requests.at(-1)!.answer({ rows: page });
  act(() => list().loadMore());
  expect(shown().ids).toEqual([1, 2, 3, 4, 5]);
  expect(requests.at(-1)!.asked).toBe('open 4');
});
