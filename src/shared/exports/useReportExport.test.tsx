import { act, renderHook, waitFor } from '@testing-library/react-native';

import { exportTo } from '@/core/api/exportTo';
import { runSandbox, sandbox, toasts } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import type { ExportRange } from './exportLimits';
import { useReportExport } from './useReportExport';

runSandbox('perFile');

const refused = (data: unknown, code = 500) => ({ code, message: 'Refused', data });
const days = (startDate: string, endDate = startDate): ExportRange => ({ startDate, endDate });

function setUp() {
  const send = jest.fn<Promise<{ data: { module_name?: string } | null }>, [ExportRange]>();
  const count = jest.fn<Promise<unknown>, [ExportRange]>();
  const { result, unmount } = renderHook(
    () =>
      useReportExport({
        filters: days('2024-01-01 10:20:30', '2024-12-31'),
        send,
        count,
        rangeOf: (filters) => filters,
        withRange: (_, range) => range,
      }),
    { wrapper: TestRoot },
  );
  return { send, count, exporting: () => result.current, unmount };
}

test('too many rows: the newest range is counted and exported', async () => {
  const { send, count, exporting } = setUp();
  send.mockRejectedValueOnce(refused({ total: 2000, max_total: 1000 }));
  await act(async () => {
    exporting().start();
    exporting().start();
  });
  expect(send).toHaveBeenCalledTimes(1);
  expect(exporting().sheets).toMatchObject({
    isOpen: true,
    refusal: { exceeds: 'rows', maxTotal: 1000, range: days('2024-01-01', '2024-12-31') },
    adjustedCountText: '2,000 条',
  });

  const answers: ((reply: unknown) => void)[] = [];
  count.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  await act(async () => exporting().sheets.pick(days('2024-02-01')));
  await act(async () => exporting().sheets.pick(days('2024-03-01')));
  await act(async () => answers[1]!({ data: { total: 30 } }));
  await act(async () => answers[0]!({ data: { total: 20 } }));
  expect(exporting().sheets).toMatchObject({ adjustedCountText: '30 条', isCounting: false });

  send.mockResolvedValueOnce({ data: { module_name: 'trade' } });
  await act(async () => exporting().sheets.confirm());
  expect(send).toHaveBeenLastCalledWith(days('2024-03-01'));
  expect(exporting().sheets).toMatchObject({ isOpen: true, moduleName: 'trade' });
});

test.each([
  ['nothing to export', refused([], 5000), 'Refused'],
  ['a refusal that names no limit', refused({}), 'Refused'],
  ['no words', {}, 'Export failed'],
])('%s is told without a sheet', async (_, failure, message) => {
  const { send, exporting } = setUp();
  send.mockRejectedValueOnce(failure);
  await act(async () => exporting().start());
  expect(toasts).toEqual([message]);
  expect(exporting()).toMatchObject({ isExporting: false, sheets: { isOpen: false } });
});

test.each([
  ['a file', () => Promise.resolve({ data: {} }), /^Export task submitted/],
  [
    'a file that is being made already',
    () => Promise.resolve({ data: { duplicate: true } }),
    /^Export task submitted/,
  ],
  ['a limit', () => Promise.reject(refused({ total: 2000 })), /exceeds the export limit/],
])('%s is also told to who has left the report', async (_, answer, message) => {
  const { send, exporting, unmount } = setUp();
  send.mockImplementation(answer);
  act(() => exporting().start());
  unmount();
  await waitFor(() => expect(toasts).toEqual([expect.stringMatching(message)]));
});

test.each([
  ['a limit opens its sheet alone', { max_export_days: 31 }, true, 0],
  ['trouble is told once', null, false, 1],
])('refused with an HTTP status, %s', async (_, data, isOpen, messages) => {
  sandbox.faults.set('/api/agent/export_trade', { status: 500, reply: refused(data) });
  const { send, exporting } = setUp();
  send.mockImplementation(exportTo('/api/agent/export_trade'));
  act(() => exporting().start());
  await waitFor(() => expect(exporting().isExporting).toBe(false));
  expect(exporting().sheets.isOpen).toBe(isOpen);
  expect(toasts).toHaveLength(messages);
});
