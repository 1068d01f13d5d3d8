import { runSandbox, sandbox } from '@/testing/sandbox';

import { ask, askKeys, askValues, askWhetherDone } from './ask';

runSandbox('perFile');

const PATH = '/api/data';
const record = () => ask<{ name?: string } | null>(() => ({}), PATH);
const keys = () => askKeys(PATH);
const values = () => askValues<{ id: number }>([{ id: 0 }], PATH);
const whetherDone = () => askWhetherDone(PATH);

test.each<[string, () => Promise<{ data: unknown }>, [unknown, unknown][]]>([
  [
    'a record or nothing',
    record,
    [
      [{ name: 'a' }, { name: 'a' }],
      ...[null, false, 0, '', [], {}].map((none) => [none, null] as [unknown, unknown]),
    ],
  ],
  [
    'keys',
    keys,
    [
      [{ EURUSD: null, BTCUSD: [] }, ['EURUSD', 'BTCUSD']],
      [[], []],
      [null, []],
    ],
  ],
  [
    'values',
    values,
    [
      [{ live: { id: '7' }, demo: null }, [{ id: 7 }]],
      [[{ id: 7 }], [{ id: 7 }]],
      [null, []],
    ],
  ],
  [
    'whether it was done',
    whetherDone,
    [
      [[], true],
      [{}, true],
      ['0', true],
      [null, false],
      [false, false],
      [0, false],
      ['', false],
    ],
  ],
])('data can be %s', async (_, request, cases) => {
  for (const [data, expected] of cases) {
    sandbox.faults.set(PATH, { reply: { code: 200, message: '', data } });
    expect((await request()).data).toStrictEqual(expected);
  }
});
