import { Decimal } from 'decimal.js';

import { readPlainNumber, tidyNumber, typeKeys, type NumberForm } from './typedNumber';

export interface NumberRules {
  min?: number;
  max?: number;
  /** What a press on a button adds or takes. */
  step?: number;
  integerOnly?: boolean;
  /** Without it, the step says how many decimals a number has. */
  decimalPlaces?: number;
}

export const toText = (value: number): string => new Decimal(value).toFixed();

const scaleOf = ({ step = 1, decimalPlaces }: NumberRules): number =>
  decimalPlaces ?? new Decimal(step).decimalPlaces();

const formOf = (rules: NumberRules): NumberForm => ({
  digits: rules.decimalPlaces,
  isFine: scaleOf(rules) > 2,
  max: rules.max,
});

/** The number at the start of a text. */
function parse(text: string, rules: NumberRules): Decimal | undefined {
  const start = /^-?(\d+\.?\d*|\.\d+)/.exec(readPlainNumber(text, formOf(rules)))?.[0];
  return start === undefined ? undefined : new Decimal(start);
}

/** Whether a field with this text already shows the value; one without a number shows 0. */
export const showsValue = (text: string, value: number, rules: NumberRules): boolean =>
  (parse(text, rules) ?? new Decimal(0)).equals(value);

function quantize(value: Decimal.Value, rules: NumberRules): number {
  if (rules.integerOnly) return new Decimal(value).floor().toNumber();
  return new Decimal(value).toDecimalPlaces(scaleOf(rules), Decimal.ROUND_HALF_UP).toNumber();
}

/** What the field shows of a text that was typed or pasted. */
export function filterNumber(typed: string, rules: NumberRules): string {
  const { min = -Infinity, max = Infinity, integerOnly } = rules;
  const dropped = integerOnly ? /\D/ : min < 0 ? /(?!^)-/ : /-/;
  return typeKeys(typed, (keys) => {
    const text = tidyNumber(keys.replace(dropped, ''), formOf(rules));
    return parse(text, rules)?.greaterThan(max) ? toText(quantize(max, rules)) : text;
  });
}

/**
 * The value of a text in the field; undefined when it is too small to be reported. A text without a
 * number is 0: an amount that the field no longer shows must not count.
 */
export function readNumber(text: string, rules: NumberRules): number | undefined {
  const number = parse(text, rules);
  if (!number) return 0;
  return number.lessThan(rules.min ?? -Infinity) ? undefined : quantize(number, rules);
}

/** The value after a press on a button; undefined when the press does nothing. */
export function stepValue(
  value: number,
  direction: 'up' | 'down',
  rules: NumberRules,
): number | undefined {
  const { min = -Infinity, max = Infinity, step = 1 } = rules;
  if (direction === 'up') {
    const next = quantize(new Decimal(value).plus(step), rules);
    return next <= max ? next : undefined;
  }
  const next = quantize(new Decimal(value).minus(step), rules);
  return value >= step && next >= min ? next : undefined;
}
