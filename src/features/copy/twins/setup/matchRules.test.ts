/*
 * Checks the rules that turn a signal's symbol names into those of an account: reading and writing
 * them, offering choices and carrying them to another account. Within a rule a single space means
 * no suffix, because an empty side means that nothing has been chosen.
 */
import {
  buildSymbolMatch,
  choicesFor,
  readSymbolMatch,
  rulesFor,
  sourceSuffixes,
  type MatchRule,
} from './matchRules';

const rule = (source: string, target: string): MatchRule => ({ source, target });
/**
 * Reading gives one blank rule where there is none, and building skips it.
 */
const EMPTY = [rule('', '')];

// A suffix starts at the dot, so "DAX." gives "." alone, and ".pro" is listed once for two
// symbols.
test('offers the suffixes of the copied symbols', () => {
  expect(sourceSuffixes(['EURUSD.pro', 'XAUUSD', 'GBPUSD.pro', 'DAX.'])).toEqual([
    '.pro',
    '.',
    ' ',
  ]);
});

test.each([
  [
    'from suffix to suffix',
    [rule('.pro', '.m')],
    EMPTY,
    { suffixs: { '.pro': '.m' }, symbols: {} },
  ],
  ['to none', [rule('.pro', ' ')], EMPTY, { suffixs: { '.pro': '' }, symbols: {} }],
  ['from none', [rule(' ', '.m')], EMPTY, { suffixs: {}, symbols: {}, mysuffix: '.m' }],
  [
    'from none to none',
    [rule(' ', ' ')],
    EMPTY,
    { suffixs: { '': '' }, symbols: {}, mysuffix: '' },
  ],
  ['by name', EMPTY, [rule('XAUUSD', 'GOLD')], { suffixs: {}, symbols: { XAUUSD: 'GOLD' } }],
])('sends a rule %s, and shows it again', (_, suffix, exact, match) => {
  expect(buildSymbolMatch(suffix, exact)).toEqual(match);
  expect(readSymbolMatch(JSON.stringify(match))).toEqual({ suffix, exact });
  expect(readSymbolMatch(match)).toEqual({ suffix, exact });
});

// Text that is not JSON gives blank rules and does not throw.
test('sends nothing of rules that lack a side', () => {
  expect(buildSymbolMatch([rule('.pro', ''), ...EMPTY], [rule('', 'GOLD')])).toBeUndefined();
  expect(readSymbolMatch('no JSON')).toEqual({ suffix: EMPTY, exact: EMPTY });
});

test.each([
  ['.pro', '.m', ['EURUSD.m'], ['EURUSD.pro', 'GBPUSD.m']],
  ['.pro', ' ', ['EURUSD'], ['EURUSD.pro', 'XAUUSD']],
  [' ', '.m', ['XAUUSD.m'], ['XAUUSD', 'EURUSD.m']],
  ['XAUUSD', 'GOLD', ['GOLD'], ['XAUUSD', 'GOLD.m']],
])('a rule from %j to %j goes along where it finds a symbol', (source, target, has, lacks) => {
  // GBPUSD.m ends in ".m", yet the first rule needs EURUSD.m, the target of a copied symbol. An
  // empty list means not known and keeps the target.
  const carried = { ...rule(source, target), isCarried: true };
  const targetAmong = (names: string[], rule: MatchRule = carried) =>
    rulesFor([rule], ['EURUSD.pro', 'XAUUSD'], names)[0]!.target;
  expect([has, lacks, []].map((names) => targetAmong(names))).toEqual([target, '', target]);
  // A rule that was not carried keeps its target even where it finds nothing.
  expect(targetAmong(lacks, rule(source, target))).toBe(target);
});

test('offers a name to one rule, and each rule its own, also when it is gone', () => {
  const offered = ['.m', '.pro'].map((value) => ({ label: value, value }));
  const rules = [rule('.a', '.m'), rule('.b', '.old')];
  const valuesFor = (index: number) =>
    choicesFor(offered, rules, index, 'target').map(({ value }) => value);
  expect(valuesFor(0)).toEqual(['.m', '.pro']);
  // The first rule holds ".m", so the second is not offered it, but keeps its own ".old".
  expect(valuesFor(1)).toEqual(['.pro', '.old']);
});
