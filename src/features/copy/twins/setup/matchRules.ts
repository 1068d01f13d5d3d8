import type { PickerOption } from '@/components/forms/picker/options';
import type { SymbolMatchRules } from '@/core/api/followSetupApi';
import { isRecord, parseRecord } from '@/core/records';

/** How a name of the signal becomes one of the follower's account; "" while nothing is chosen. */
export interface MatchRule {
  source: string;
  target: string;
  /** Made for another account than the chosen one, which may name its symbols otherwise. */
  isCarried?: boolean;
}

export type RuleSide = 'source' | 'target';

export const EMPTY_RULE: MatchRule = { source: '', target: '' };

/** Stands for symbols without a suffix, since "" is no choice yet. */
export const NO_SUFFIX = ' ';

const toSuffix = (choice: string): string => (choice === NO_SUFFIX ? '' : choice);
const toChoice = (suffix: string): string => suffix || NO_SUFFIX;

/** From the first point on; "EURUSD" has none. */
function suffixOf(symbol: string): string {
  const point = symbol.indexOf('.');
  return point < 0 ? NO_SUFFIX : symbol.slice(point);
}

/** The suffixes that the copied symbols have, with "none" at the end. */
export function sourceSuffixes(symbols: readonly string[]): string[] {
  const suffixes = new Set(symbols.map(suffixOf));
  const hasBare = suffixes.delete(NO_SUFFIX);
  return [...suffixes, ...(hasBare ? [NO_SUFFIX] : [])];
}

/**
 * What a rule can choose on one side: each name serves one rule. Its own choice is always there, also
 * when the account no longer offers it: it is sent all the same.
 */
export function choicesFor(
  offered: readonly PickerOption[],
  rules: readonly MatchRule[],
  index: number,
  side: RuleSide,
): PickerOption[] {
  const own = rules[index]?.[side];
  const taken = new Set(rules.filter((_, other) => other !== index).map((rule) => rule[side]));
  const free = offered.filter(({ value }) => value === own || !taken.has(String(value)));
  return own && !free.some(({ value }) => value === own)
    ? [...free, { label: own, value: own }]
    : free;
}

/** The name that a rule gives to a symbol, if it is about that one. */
function nameBy({ source, target }: MatchRule, symbol: string): string | undefined {
  if (symbol === source) return target;
  if (suffixOf(symbol) !== source) return undefined;
  return symbol.slice(0, symbol.length - toSuffix(source).length) + toSuffix(target);
}

/**
 * The rules as they hold for the chosen account: one from another account loses its target if no symbol
 * is found by it, since each trade would fail. As long as the account's symbols are unknown, all hold.
 */
export function rulesFor(
  rules: readonly MatchRule[],
  symbols: readonly string[],
  accountSymbols: readonly string[],
): readonly MatchRule[] {
  const known = new Set<string | undefined>(accountSymbols);
  const finds = (rule: MatchRule) => symbols.some((symbol) => known.has(nameBy(rule, symbol)));
  return rules.map((rule) =>
    !rule.isCarried || known.size === 0 || finds(rule) ? rule : { ...rule, target: '' },
  );
}

const isComplete = ({ source, target }: MatchRule): boolean => source !== '' && target !== '';

/** What is sent; undefined without a rule. */
export function buildSymbolMatch(
  suffixRules: readonly MatchRule[],
  exactRules: readonly MatchRule[],
): SymbolMatchRules | undefined {
  const match: SymbolMatchRules = { suffixs: {}, symbols: {} };
  for (const { source, target } of suffixRules.filter(isComplete)) {
    const suffix = toSuffix(target);
    if (source === NO_SUFFIX) match.mysuffix = suffix;
    if (source !== NO_SUFFIX || suffix === '') match.suffixs[toSuffix(source)] = suffix;
  }
  for (const { source, target } of exactRules.filter(isComplete)) match.symbols[source] = target;

  const { suffixs, symbols, mysuffix } = match;
  const hasRules = [suffixs, symbols].some((rules) => Object.keys(rules).length > 0);
  return hasRules || mysuffix ? match : undefined;
}

const entriesOf = (rules: unknown): [string, string][] =>
  isRecord(rules) ? Object.entries(rules).map(([from, to]) => [from, String(to)]) : [];

/** The rules of a copy as the form shows them, each kind with one empty rule at least. */
export function readSymbolMatch(stored: unknown): { suffix: MatchRule[]; exact: MatchRule[] } {
  const match: Record<string, unknown> =
    typeof stored === 'string' ? parseRecord(stored) : isRecord(stored) ? stored : {};
  const suffix = entriesOf(match.suffixs).map(([source, target]) => ({
    source: toChoice(source),
    target: toChoice(target),
  }));
  if (typeof match.mysuffix === 'string' && !suffix.some(({ source }) => source === NO_SUFFIX)) {
    suffix.push({ source: NO_SUFFIX, target: match.mysuffix });
  }
  const exact = entriesOf(match.symbols).map(([source, target]) => ({ source, target }));
  return {
    suffix: suffix.length > 0 ? suffix : [EMPTY_RULE],
    exact: exact.length > 0 ? exact : [EMPTY_RULE],
  };
}
