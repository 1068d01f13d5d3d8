import {
  normalizeCommissionSymbolCategories,
  toggleAllSymbolsInCategory,
  withAllSymbolCategory,
} from './categories';

const category = (name: string, ...symbols: string[]) => ({
  id: name,
  name,
  symbols: symbols.map((value) => ({ label: value, value })),
});

test.each([
  [
    'a list whose entries differ',
    {
      list: [
        { category: 'Forex', symbols: ['EURUSD', 'GBPUSD', 'EURUSD'] },
        { category: ' DEFAULT ', symbols: ['XAGUSD'] },
        { name: 'Metals', symbol_list: [{ symbol: 'XAUUSD' }, { symbol: '' }] },
      ],
    },
    [category('Forex', 'EURUSD', 'GBPUSD'), category('Metals', 'XAUUSD')],
  ],
  [
    'symbols by the name of their category',
    { Forex: ['EURUSD'], Indices: [] },
    [category('Forex', 'EURUSD')],
  ],
  [
    'entries without a name',
    { data: [{ id: 7, symbols: [1001] }] },
    [{ ...category('1', '1001'), id: '7' }],
  ],
  ['nothing', null, []],
  ['a text', 'none', []],
])('reads %s', (_, reply, categories) => {
  expect(normalizeCommissionSymbolCategories(reply)).toEqual(categories);
});

test('all symbols stand first, each of them once', () => {
  const categories = [
    category('Forex', 'EURUSD', 'GBPUSD'),
    category('Crypto', 'BTCUSD', 'EURUSD'),
  ];
  expect(withAllSymbolCategory(categories)).toEqual([
    { ...category('All', 'EURUSD', 'GBPUSD', 'BTCUSD'), id: '__all__' },
    ...categories,
  ]);
  expect(withAllSymbolCategory([])).toEqual([]);
});

test('a category is completed, then taken out', () => {
  const forex = category('Forex', 'EURUSD', 'GBPUSD');
  const completed = toggleAllSymbolsInCategory(['BTCUSD', 'EURUSD'], forex);
  expect(completed).toEqual(['BTCUSD', 'EURUSD', 'GBPUSD']);
  expect(toggleAllSymbolsInCategory(completed, forex)).toEqual(['BTCUSD']);
});
