import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import auth from '@/store/slice/AuthSlice';

import { useSearchedList } from './useSearchedList';

/** A list of one row a page. */
async function setUp(text: string) {
  const store = configureStore({ reducer: { auth } });
  const asked: string[] = [];
  const server = { isDown: false };
  const hook = renderHook(
    ({ tab = 'all', text }: { tab?: string; text: string }) =>
      useSearchedList({
        query: { tab },
        search: text,
        pageSize: 1,
        async load({ tab, search }, { page }) {
          asked.push(`${tab} "${search}" ${page}`);
          if (server.isDown) throw new Error();
          return { rows: [{ id: page }] };
        },
      }),
    {
      initialProps: { text },
      wrapper: ({ children }: { children: ReactNode }) => (
        <Provider store={store}>{children}</Provider>
      ),
    },
  );
  await act(async () => {});
  return { list: () => hook.result.current, type: hook.rerender, asked, server };
}
type List = Awaited<ReturnType<typeof setUp>>['list'];

test.each<[string, (list: ReturnType<List>) => unknown]>([
  ['the search key', ({ ask }) => ask()],
  ['a change of a record', ({ reload }) => reload()],
  ['a pull', ({ refresh }) => refresh()],
  ['a return', ({ renew }) => renew()],
  ['leaving the field', ({ catchUp }) => catchUp()],
])('%s begins the list with what stands in the field', async (_, begin) => {
  const { list, type, asked } = await setUp('gold');
  type({ text: '' });
  await act(async () => list().loadMore());
  await act(async () => void begin(list()));
  await act(async () => list().loadMore());
  expect(asked).toEqual(['all "gold" 1', 'all "gold" 2', 'all "" 1', 'all "" 2']);
});

test('the blank that keyboards put behind a word finds no less', async () => {
  const { list, type, asked } = await setUp(' gold ');
  type({ text: ' gold bar ' });
  await act(async () => list().ask());
  await act(async () => list().ask(' oil '));
  expect(asked).toEqual(['all " gold" 1', 'all " gold bar" 1', 'all " oil" 1']);
});

test('what comes late looks at the field of now', async () => {
  const { list, type, asked } = await setUp('');
  type({ text: 'gol' });
  const { reload } = list();
  type({ text: 'gold' });
  await act(async () => list().ask());
  await act(async () => reload());
  expect(asked).toEqual(['all "" 1', 'all "gold" 1', 'all "gold" 1']);
});

test('another tab takes it too, and a new try unless a further page had failed', async () => {
  const { list, type, asked, server } = await setUp('gold');
  server.isDown = true;
  await act(async () => list().loadMore());
  type({ text: 'oil' });
  await act(async () => list().retry?.());
  await act(async () => type({ text: 'oil', tab: 'mine' }));
  type({ text: '', tab: 'mine' });
  await act(async () => list().retry?.());
  expect(asked).toEqual([
    ...['all "gold" 1', 'all "gold" 2', 'all "gold" 2'],
    ...['mine "oil" 1', 'mine "" 1'],
  ]);
});
