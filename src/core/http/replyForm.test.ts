import { inForm, type EmptyReply } from './replyForm';

interface Chapter {
  hours: string[];
  children: Chapter[];
}

interface Row {
  id: string | number;
  name?: string;
  digits?: number;
  tags: string[];
  sums: { fee?: string };
}

interface Report {
  list: Row[];
  total: number;
  note?: string;
  days?: number[];
  account: { id: string } | null;
  status?: string | null;
  steps?: string[];
  balance?: { sum: number };
}

const EMPTY: EmptyReply<Report> = {
  list: [{ digits: () => 0, tags: [], sums: {} }],
  total: 0,
  days: [0],
  account: null,
  status: null,
  steps: () => [],
  balance: () => ({ sum: 0 }),
};
const NOTHING = { list: [], total: 0, days: [] };
const ROW = { id: 1, tags: [], sums: {} };

test.each<[string, unknown, object]>([
  ['nothing', null, NOTHING],
  ['an empty record that is a list', [], NOTHING],
  ['a text', '', NOTHING],
  ['lists that are none', { list: {}, days: '' }, NOTHING],
  ['null for a missing field', { list: null, days: null, note: null, steps: null }, NOTHING],
  [
    'null with a meaning',
    { account: null, status: null },
    { ...NOTHING, account: null, status: null },
  ],
  ['an empty record where null has one', { account: [] }, { ...NOTHING, account: null }],
  ['an empty list where none has one', { steps: [] }, { ...NOTHING, steps: [] }],
  [
    'rows with gaps',
    { list: [null, { id: '7', name: null, digits: '', tags: {}, sums: [] }], days: [1, null] },
    { ...NOTHING, list: [{ ...ROW, id: '7' }], days: [1] },
  ],
  [
    'numbers that came as text',
    { list: [{ ...ROW, digits: '3' }], total: '12', days: ['1'], balance: { sum: '1.5' } },
    { ...NOTHING, list: [{ ...ROW, digits: 3 }], total: 12, days: [1], balance: { sum: 1.5 } },
  ],
  [
    'wrapped lists',
    { list: { list: [{ ...ROW, tags: { list: ['a'] } }] } },
    { ...NOTHING, list: [{ ...ROW, tags: ['a'] }] },
  ],
  [
    'a record whose keys count from 0',
    { list: [{ ...ROW, sums: ['a', 'b'] }] },
    { ...NOTHING, list: [{ ...ROW, sums: { 0: 'a', 1: 'b' } }] },
  ],
  ['rows by number', { list: { 2: ROW } }, { ...NOTHING, list: [ROW] }],
  [
    'what the form does not name',
    { more: { days: [null, { open: null }], sum: '', none: null } },
    { ...NOTHING, more: { days: [undefined, {}], sum: '' } },
  ],
])('gives %s its form', (_, came, expected) => expect(inForm(came, EMPTY)).toStrictEqual(expected));

test.each([
  [null, false, false],
  [{}, false, false],
  ['5', false, true],
  ['0', false, false],
  ['', true, true],
  [5, '', '5'],
  [null, '', ''],
  ['much', 1, 1],
  [null, 1, 1],
  ['0', 1, 0],
])('makes of %j, where %j would be nothing, %j', (came, empty, expected) =>
  expect(inForm(came, empty)).toBe(expected),
);

test('follows a tree as deep as it came', () => {
  const chapter: EmptyReply<Chapter> = {
    hours: [],
    get children() {
      return [chapter] as const;
    },
  };
  expect(inForm([{ children: [{ hours: ['a'] }] }], [chapter])).toStrictEqual([
    { hours: [], children: [{ hours: ['a'], children: [] }] },
  ]);
});

test('the compiler asks for all that screens go into or reckon with', () => {
  const row = { digits: () => 0, tags: [], sums: {} } as const;
  const others = { total: 0, days: [0], account: null, steps: [], balance: { sum: 0 } } as const;
  const forms: EmptyReply<Report>[] = [
    { ...others, list: [row] },
    // @ts-expect-error -- a number
    { ...others, list: [row], total: undefined },
    // @ts-expect-error -- a list in a row
    { ...others, list: [{ ...row, tags: undefined }] },
    // @ts-expect-error -- the row itself
    { ...others, list: [] },
    // @ts-expect-error -- the numbers of a list
    { ...others, list: [row], days: [] },
    // @ts-expect-error -- the number in a record that may be missing
    { ...others, list: [row], balance: undefined },
  ];
  expect(forms).toHaveLength(6);
});
