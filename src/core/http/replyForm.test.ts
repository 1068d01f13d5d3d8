import { inForm, type EmptyReply } from './replyForm';

interface Chapter {
  hours: string[];
  children: Chapter[];
}

interface Report {
  list: { id: number; name?: string; tags: string[]; sums: { fee?: number } }[];
  note?: string;
  days?: number[];
  account: { id: number } | null;
  status?: number | null;
}

const EMPTY: EmptyReply<Report> = {
  list: [{ tags: [], sums: {} }],
  days: [],
  account: null,
  status: null,
};
const NOTHING = { list: [], days: [] };
const WITH_A_ROW = { ...NOTHING, list: [{ id: 1, tags: [], sums: {} }] };

test.each<[string, unknown, object]>([
  ['nothing', null, NOTHING],
  ['an empty record that is a list', [], NOTHING],
  ['a text', '', NOTHING],
  ['lists that are none', { list: {}, days: '' }, NOTHING],
  ['null for a missing field', { list: null, days: null, note: null }, NOTHING],
  ['null that has a meaning', { account: null, status: null }, { ...EMPTY, ...NOTHING }],
  ['an empty record where null has one', { account: [] }, { ...NOTHING, account: null }],
  [
    'rows with gaps, and one that is none',
    { list: [null, { id: '7', name: null, tags: {}, sums: [] }, 'gone'], days: [1, null, '2'] },
    {
      list: [
        { id: '7', tags: [], sums: {} },
        { tags: [], sums: {} },
      ],
      days: [1, '2'],
    },
  ],
  ['wrapped lists', { list: { list: [{ id: 1, tags: { list: [] }, sums: {} }] } }, WITH_A_ROW],
  [
    'rows by number',
    { list: { 2: { id: 1, tags: { 0: 'a' }, sums: { fee: 0 } } }, total: '1' },
    { ...NOTHING, list: [{ id: 1, tags: ['a'], sums: { fee: 0 } }], total: '1' },
  ],
  [
    'what the form does not name',
    { more: { days: [null, { open: null }], sum: '', none: null } },
    { ...NOTHING, more: { days: [undefined, {}], sum: '' } },
  ],
])('gives %s its form', (_, came, expected) => expect(inForm(came, EMPTY)).toStrictEqual(expected));

test('keeps what is neither a list nor a record', () => {
  expect([inForm(null, false), inForm('5', 0), inForm(null, null)]).toEqual([false, '5', null]);
});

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

test('the compiler asks for each list and each record that is always there', () => {
  // @ts-expect-error -- no list of days
  const withoutList: EmptyReply<Report> = { list: [{ tags: [], sums: {} }] };
  // @ts-expect-error -- the tags of a row
  const withoutInnerList: EmptyReply<Report> = { list: [{ sums: {} }], days: [] };
  // @ts-expect-error -- rows have lists, so one has to name them
  const withoutSample: EmptyReply<Report> = { list: [], days: [] };
  expect([withoutList, withoutInnerList, withoutSample]).toHaveLength(3);
});
