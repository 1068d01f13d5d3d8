import { footerFor } from './footer';
import {
  blocksChange,
  extractKycH5Url,
  moveOn,
  resolveConfiguredAuditType,
  resolveKycTabView,
  toKycTab,
} from './steps';

/** Steps in these states; "out" marks those that are verified on an outside page. */
const stepsIn = (...states: (string | number)[]) =>
  states.map((state, index) => {
    const [kyc_status, kind] = String(state).split(' ');
    return {
      id: index + 1,
      title: `Step ${'ABC'[index]}`,
      form_type: kind ? 2 : 1,
      need_kyc: 1,
      mydetail: { kyc_status },
    };
  });
const tabsIn = (...states: (string | number)[]) => stepsIn(...states).map(toKycTab);

test.each([
  [{ form_type: 2, need_kyc: ' Yes ' }, true],
  [{ form_type: '5', need_kyc: true }, true],
  [{ form_type: 5, mydetail: { need_kyc: '1' } }, true],
  [{ form_type: 2, need_kyc: 'no' }, false],
  [{ form_type: 2, need_kyc: 0, mydetail: { need_kyc: 1 } }, false],
  [{ form_type: 1, need_kyc: 1 }, false],
])('a step as %j is verified on an outside page: %p', (step, isOutside) => {
  expect(toKycTab({ id: 7, ...step }, 1)).toMatchObject({
    isOutside,
    title: '2.',
    kycId: '7',
    kycStatus: '',
  });
});

// What a step shows, alone and as the second of three, with the buttons under it there.
test.each([
  ['0', 'third', 'form', 'submit'],
  ['-1', 'third', 'form', 'submit'],
  [9, 'third', 'details', 'next'],
  ['', 'third', 'none', undefined],
  ['0 out', 'manual', 'panel', 'next'],
  ['-1 out', 'third', 'panel', 'next'],
  ['-1 out', 'manual', 'form', 'submit'],
  ['1 out', 'manual', 'details', 'next'],
] as const)('a step in state "%s" by the method "%s" shows: %s', (state, method, view, button) => {
  const tabs = tabsIn(9, state, 0);
  expect(resolveKycTabView(tabs[1]!, method)).toBe(view);
  const footer = footerFor({ tabs, index: 1, view, isRepeatable: false });
  expect(footer).toEqual(button && { hasPrevious: true, button });
});

test('a single step has buttons only where they lead on', () => {
  const footer = (state: string, isRepeatable: boolean) => {
    const tabs = tabsIn(state);
    const view = resolveKycTabView(tabs[0]!, 'manual');
    return footerFor({ tabs, index: 0, view, isRepeatable })?.button;
  };
  expect(['0 out', '-1 out', '1 out', '9 out'].map((state) => footer(state, true))).toEqual([
    undefined,
    'verifyAgain',
    'verifyAgain',
    undefined,
  ]);
  expect(['0', '-1', '1', '9'].map((state) => footer(state, false))).toEqual([
    'submit',
    'submit',
    undefined,
    undefined,
  ]);
});

test.each([
  [['9', '9', '0'], 0, 2, undefined],
  [['9', '0', '0'], 0, 2, 'Step B'],
  [['0', '9', '9'], 0, 1, 'Step A'],
  [['-1', '0', '0'], 0, 1, 'Step A'],
  [['-1', '1', '0'], 0, 1, undefined],
  [['9', '-1', '0'], 1, 0, undefined],
  [['', '', ''], 0, 2, undefined],
])('with steps in %j going from %i to %i waits for: %s', (states, from, to, name) => {
  expect(blocksChange(tabsIn(...states), from, to)?.name).toBe(name);
});

test.each([
  [['9', '9', '0'], 0, 2],
  [['1', '-1', '0'], 0, 1],
  [['0', '9', '9'], 0, 0],
  [['9', '1', '9'], 0, 0],
  [['0', '9', '1'], 2, 2],
  [['9'], 2, 0],
])('steps in %j lead on from %i to %i', (states, index, next) => {
  expect(moveOn({ index, isChosen: false }, stepsIn(...states)).index).toBe(next);
});

test('a step that the member chose stays in front', () => {
  expect(moveOn({ index: 0, isChosen: true }, stepsIn('9', '0')).index).toBe(0);
});

test.each([
  [{ h5: '', url: 'https://a.example' }, ''],
  [{ h5: null, kycUrl: ' https://a.example ', url: 'https://b.example' }, 'https://a.example'],
  ['https://a.example', ''],
  [null, ''],
])('the address in %j is "%s"', (data, address) => {
  expect(extractKycH5Url(data)).toBe(address);
});

test('the review method is the one of the form, then of the first step that has one', () => {
  const saved = [{}, { kyc_type: 2 }, { kyc_type: 3 }].map((kyc_content, id) => ({
    id,
    mydetail: { kyc_content },
  }));
  expect(resolveConfiguredAuditType('4', saved, { kyc_type: 1 })).toBe('4');
  expect(resolveConfiguredAuditType('', saved, { kyc_type: 1 })).toBe('2');
  expect(resolveConfiguredAuditType('', [], { kyc_type: 1 })).toBe('1');
  expect(resolveConfiguredAuditType('', [], { kyc_type: 0 })).toBe('');
});
