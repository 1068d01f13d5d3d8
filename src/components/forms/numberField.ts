import { Decimal } from 'decimal.js';

import { toLatinDigits } from '@/core/format/latinDigits';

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

/** The number at the start of a text. */
function parse(text: string): Decimal | undefined {
  const start = /^-?(\d+\.?\d*|\.\d+)/.exec(text)?.[0];
  return start === undefined ? undefined : new Decimal(start);
}

/** Whether a field with this text already shows the value; one without a number shows 0. */
export const showsValue = (text: string, value: number): boolean =>
  (parse(text) ?? new Decimal(0)).equals(value);

function quantize(value: Decimal.Value, rules: NumberRules): number {
  const { step = 1, integerOnly, decimalPlaces } = rules;
  if (integerOnly) return new Decimal(value).floor().toNumber();
  const scale = decimalPlaces ?? new Decimal(step).decimalPlaces();
  return new Decimal(value).toDecimalPlaces(scale, Decimal.ROUND_HALF_UP).toNumber();
}

/**
 * Thousands that are set apart beyond doubt, as in "1,234,567", "12,345.67" or "12.345,67". Only a
 * paste brings them. "12,345" alone may be a fraction and stays one: too little is paid, not too much.
 */
const GROUPED = /^-?[1-9]\d{0,2}((,\d{3}){2,}(?!\d)|(,\d{3})+(?=\.)|(\.\d{3})+(?=,\d))/;
const ARABIC_POINT = '\u066B';

/** Whether the text is the one before with a single character more. */
const isTyped = (text: string, before: string): boolean =>
  text.length === before.length + 1 &&
  [...text].some((_, index) => text.slice(0, index) + text.slice(index + 1) === before);

/** Drops what has no place in the number. A comma counts as the decimal point. */
function clean(
  typed: string,
  { min, integerOnly, decimalPlaces }: NumberRules,
  before: string,
): string {
  const text = toLatinDigits(typed)
    .replaceAll(ARABIC_POINT, '.')
    .replace(/[^\d.,-]/g, '');
  if (integerOnly) return text.replace(/\D/g, '');
  const number = (
    isTyped(typed, before) ? text : text.replace(GROUPED, (whole) => whole.replace(/[.,]/g, ''))
  ).replaceAll(',', '.');
  const isSigned = min === undefined || min < 0;
  const [whole = '', ...decimals] = (isSigned ? number : number.replaceAll('-', '')).split('.');
  return decimals.length > 0 ? `${whole}.${decimals.join('').slice(0, decimalPlaces)}` : whole;
}

/** What the field shows of a text that was typed or pasted, having shown another before. */
export function filterNumber(typed: string, rules: NumberRules, before = ''): string {
  const text = clean(typed, rules, before);
  const { max = Infinity } = rules;
  return parse(text)?.greaterThan(max) ? toText(quantize(max, rules)) : text;
}

/**
 * The value of a text in the field; undefined when it is too small to be reported. A text without a
 * number is 0: an amount that the field no longer shows must not count.
 */
export function readNumber(text: string, rules: NumberRules): number | undefined {
  const number = parse(text);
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
