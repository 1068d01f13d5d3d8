import { filterOrderNumber, findDefaultUrgency, toAccountOptions } from './newWorkOrder';
import { canReopen, getStatusLook, getTimeClass, isOpenStatus } from './workOrderLooks';

test.each([
  [[{ value: 1 }, { value: 2 }, { value: 3 }], 2],
  [[{ value: 1, is_default: 1 }, { value: '2' }], '2'],
  [[{ value: 1 }, { value: 4 }, { value: 3, is_default: 1 }], 3],
  [[{ value: 1 }, { value: 3 }], 3],
  [[{ value: 7 }], 7],
  [[], undefined],
])('of %j the urgency %p is chosen at first', (options, value) => {
  const labelled = options.map((option) => ({ label: '', ...option }));
  expect(findDefaultUrgency(labelled)?.value).toBe(value);
});

test('accounts with one login on different servers can be told apart', () => {
  const accounts = [
    { label: 'MT5-Live', value: '1-10001' },
    { label: 'MT4-Demo', value: '2-10001' },
    { label: 'MT5-Live', value: '3-10001' },
  ];
  expect(toAccountOptions(accounts).map(({ type, label }) => `${type} ${label}`)).toEqual([
    'MT5-Live 1-10001',
    'MT4 10001',
    'MT5-Live 3-10001',
  ]);
});

test('an order number keeps its letters and digits alone', () => {
  expect(filterOrderNumber('No. 12-ab é٣')).toBe('No12ab3');
});

test.each([
  [0, 'processing', true, false],
  ['1', 'processed', true, false],
  ['9', 'resolved', false, true],
  [5, 'resolved', false, false],
  ['', 'resolved', false, false],
])('a work order of status %p is %s', (status, text, isOpen, isReopenable) => {
  expect(getStatusLook(status).text).toBe(text);
  expect([isOpenStatus(status), canReopen(status)]).toEqual([isOpen, isReopenable]);
});

test('the urgency goes by the server’s own name of it', () => {
  const tones = ['非常紧急', '紧急', 'Urgent'].map((time) => getTimeClass(time).tone);
  expect(tones).toEqual(['error', 'warning', 'success']);
});
