import { optionsNamed, readOpenGroups } from './openGroups';

test('groups are read by server, and found by the names that members have', () => {
  const { options, exchangeNames } = readOpenGroups([
    { exchange_name: ' Live 1 ', group: [{ tag: 'A ', invent_code: 'a1' }] },
    {
      exchange_name: 'Live 2',
      group: [
        { tag: 'A', invent_code: 'a2' },
        { tag: 'B', invent_code: '' },
      ],
    },
    { exchange_name: '', group: [{ tag: 'C', invent_code: 'c' }] },
  ]);
  expect(exchangeNames).toEqual(['Live 1', 'Live 2']);
  expect(options.map(({ value, keyName }) => [value, keyName])).toEqual([
    ['a1', 'Live 1'],
    ['a2', 'Live 2'],
    ['c', undefined],
  ]);
  expect(optionsNamed(options, ['A']).map(({ value }) => value)).toEqual(['a1', 'a2']);
});
