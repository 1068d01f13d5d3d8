import { Decimal } from 'decimal.js';
import { useImperativeHandle, useRef, useState, type Ref } from 'react';

import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { cn } from '@/components/ui/cn';
import { Input } from '@/components/ui/Input';
import type { Numeric } from '@/core/trading/types';

import {
  acceptDecimal,
  isInside,
  isSameNumber,
  readDecimal,
  settleDecimal,
  type DecimalLimits,
} from './decimalText';
import { FilteredField } from './FilteredField';
import { StepButtons, type StepDirection } from './StepButtons';
import { readPlainNumber } from './typedNumber';

export interface SubtractPlusRef {
  /** Settles what is being typed as leaving the field does, for a button that sends it. */
  settle: () => void;
}

interface SubtractPlusProps extends Partial<DecimalLimits> {
  ref?: Ref<SubtractPlusRef>;
  /** Of the owner, who may give it as text, and as "" while there is none. */
  value?: Numeric;
  step?: Numeric;
  /** How far the buttons go where a larger number can be typed. */
  stepMax?: Numeric;
  /**
   * Told each new number, and "" while the field shows none that is allowed, with the text that it
   * shows, as a plain number. The direction is that of the pressed button.
   */
  onChange?: (
    value: number | '',
    direction: 'increment' | 'decrement' | undefined,
    text: string,
  ) => void;
  hasError?: boolean;
  className?: string;
  /** Stands in the field while it is empty. */
  placeholder?: string;
  /** What screen readers call the field. */
  'aria-label'?: string;
}

interface Shown {
  text: string;
  /** The last allowed number, from which the buttons step. */
  number: Decimal;
  /** What the owner was told last, or has set. */
  known: Numeric;
  /** The properties that this stands for. */
  value: Numeric;
  digits: number;
}

/** What the field shows of a value that the owner has set. */
function follow(value: Numeric, digits: number, shown?: Shown): Shown {
  const number = readDecimal(value);
  const isRefit = shown?.digits !== digits;
  const isEcho = shown && isSameNumber(value, shown.known);
  let text = number?.toFixed(digits) ?? '';
  // What was typed stays as it is: 1.5 does not turn into 1.50 under the member's fingers.
  if (isEcho && !isRefit) text = shown.text;
  else if (typeof value === 'string' && !isRefit) text = value;
  return { text, number: number ?? shown?.number ?? new Decimal(0), known: value, value, digits };
}

/** A field for lots, prices and points, which buttons move by a step. */
export function SubtractPlus({
  ref,
  value = 0.01,
  step = 0.01,
  min = 0,
  max = 9999999999,
  stepMax = max,
  digits = 2,
  onChange,
  hasError = false,
  className,
  placeholder,
  'aria-label': label,
}: SubtractPlusProps) {
  const limits = { min, max, digits };
  const isFine = digits > 2;
  const [shown, setShown] = useState(() => follow(value, digits));
  if (value !== shown.value || digits !== shown.digits) setShown(follow(value, digits, shown));
  const { text, number, known } = shown;

  /** The number that stays once the field is left. On phones it keeps the focus while a button is pressed. */
  const read = (typed: string) => readPlainNumber(typed, { digits, isFine });

  function show(next: string, direction?: 'increment' | 'decrement') {
    const plain = read(next);
    const entered = readDecimal(plain);
    const allowed = entered && isInside(entered, limits) ? entered : undefined;
    // With the last allowed number an order would go out that differs from what the field shows.
    const news = allowed?.toNumber() ?? '';
    setShown({ ...shown, text: next, number: allowed ?? number, known: news });
    if (news === '' || !isSameNumber(news, known)) onChange?.(news, direction, plain);
  }

  const press = (direction: StepDirection) => {
    const isUp = direction === 'up';
    const next = isUp ? number.plus(step) : number.minus(step);
    show(settleDecimal(next, { ...limits, max: stepMax }), isUp ? 'increment' : 'decrement');
  };

  function settle() {
    const entered = readDecimal(read(text));
    show(settleDecimal(entered ?? new Decimal(min), limits));
  }
  const isTyping = useRef(false);
  useImperativeHandle(ref, () => ({ settle: () => isTyping.current && settle() }));

  return (
    <Input
      isInvalid={hasError}
      className={cn('h-10 pe-1.5', hasError ? 'bg-background-error' : 'bg-background-0', className)}
    >
      <FilteredField
        value={text}
        filter={(typed) => acceptDecimal(typed, { digits, isFine, max: Number(max) }) ?? text}
        aria-label={label}
        placeholder={placeholder}
        maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
        // A long price may come close to the buttons, which keep their distance.
        className="-me-2"
        keyboardType={digits > 0 ? 'decimal-pad' : 'number-pad'}
        onChangeText={(next) => show(next)}
        onFocus={() => {
          isTyping.current = true;
        }}
        onBlur={() => {
          isTyping.current = false;
          settle();
        }}
      />
      <StepButtons
        label={label}
        text={text}
        canStep={{
          down: number.greaterThan(min),
          up: number.lessThan(max) && !number.equals(stepMax),
        }}
        onStep={press}
      />
    </Input>
  );
}
