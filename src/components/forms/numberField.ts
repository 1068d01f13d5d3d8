import { Decimal } from 'decimal.js';

export interface NumberRules {
  min?: number;
  max?: number;
  /** What a press on a button adds or takes. */
  step?: number;
  integerOnly?: boolean;
  /** Without it, the step says how many decimals a number has. */
  decimalPlaces?: number;
}

interface Typed {
  text: string;
  /** Absent while the text is no number that may be reported. */
  value?: number;
}

export const toText = (value: number): string => new Decimal(value).toFixed();

/** The number at the start of a text. */
function parse(text: string): Decimal | undefined {
  const start = /^-?(\d+\.?\d*|\.\d+)/.exec(text)?.[0];
  return start === undefined ? undefined : new Decimal(start);
}

/** Whether a field with this text already shows the value; an empty one shows 0. */
export const showsValue = (text: string, value: number): boolean =>
  text === '' ? value === 0 : (parse(text)?.equals(value) ?? false);

function quantize(value: Decimal, { step = 1, integerOnly, decimalPlaces }: NumberRules): number {
  const scale = integerOnly ? 0 : (decimalPlaces ?? new Decimal(step).decimalPlaces());
  return value.toDecimalPlaces(scale, Decimal.ROUND_HALF_UP).toNumber();
}

/** Drops what has no place in a number. A comma counts as the decimal point. */
function clean(typed: string, { integerOnly, decimalPlaces }: NumberRules): string {
  const text = typed.replaceAll(',', '.');
  if (integerOnly) return text.replace(/\D/g, '');
  const [whole = '', ...decimals] = text.replace(/[^\d.-]/g, '').split('.');
  return decimals.length > 0 ? `${whole}.${decimals.join('').slice(0, decimalPlaces)}` : whole;
}

/** What the field shows and reports after an edit. */
export function readTyped(typed: string, rules: NumberRules): Typed {
  if (typed === '') return { text: '', value: 0 };
  const text = clean(typed, rules);
  const number = parse(text);
  if (!number) return { text };

  const { min, max, integerOnly } = rules;
  const accept = (accepted: Decimal) => quantize(integerOnly ? accepted.floor() : accepted, rules);
  if (max !== undefined && number.greaterThan(max)) {
    const value = accept(new Decimal(max));
    return { text: toText(value), value };
  }
  if (min !== undefined && number.lessThan(min)) return { text };
  return { text, value: accept(number) };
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
