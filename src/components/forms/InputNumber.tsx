import { useState } from 'react';

import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { cn } from '@/components/ui/cn';
import { Input } from '@/components/ui/Input';

import { FilteredField } from './FilteredField';
import {
  filterNumber,
  readNumber,
  showsValue,
  stepValue,
  toText,
  type NumberRules,
} from './numberField';
import { StepButtons, type StepDirection } from './StepButtons';

interface InputNumberProps extends NumberRules {
  /** Without one the field starts empty, and the buttons count from 0. */
  value?: number | null;
  /** Holds while there is no `value`. */
  defaultValue?: number;
  placeholder?: string;
  disabled?: boolean;
  className?: string;
  /** What screen readers call the field; without it, the placeholder. */
  'aria-label'?: string;
  onValueChange?: (value: number) => void;
  /** Called for the button in place of `onValueChange`. */
  onIncrease?: () => void;
  onDecrease?: () => void;
}

const MAX_PLACEHOLDER = 20;

const shorten = (text: string) =>
  text.length > MAX_PLACEHOLDER ? `${text.slice(0, MAX_PLACEHOLDER)}...` : text;

/** A field for a number, with buttons that take and add a step. */
export function InputNumber({
  value,
  defaultValue,
  placeholder = '请输入数字',
  disabled = false,
  className,
  'aria-label': label,
  onValueChange,
  onIncrease,
  onDecrease,
  ...rules
}: InputNumberProps) {
  const given = value ?? defaultValue;
  const current = given ?? 0;
  const [text, setText] = useState(given === undefined ? '' : toText(given));
  const [lastGiven, setLastGiven] = useState(given);

  if (given !== lastGiven) {
    setLastGiven(given);
    // "12.", "12.0" and "012" stay as they were typed.
    if (given === undefined) setText('');
    else if (!showsValue(text, given, rules)) setText(toText(given));
  }

  // The first digit takes the place of a lone 0.
  const filter = (typed: string) =>
    filterNumber(text === '0' ? typed.replace(/^0(?=\d)/, '') : typed, rules);

  function edit(next: string) {
    setText(next);
    const number = readNumber(next, rules);
    if (number !== undefined) onValueChange?.(number);
  }

  function step(direction: StepDirection, onStep?: () => void) {
    const next = stepValue(current, direction, rules);
    if (next === undefined) return;
    if (onStep) onStep();
    else onValueChange?.(next);
  }

  return (
    <Input
      isDisabled={disabled}
      className={cn('h-10 pe-1.5', !disabled && 'bg-background-0', className)}
    >
      <FilteredField
        value={text}
        filter={filter}
        aria-label={label}
        placeholder={shorten(placeholder)}
        maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
        keyboardType={rules.integerOnly ? 'numeric' : 'decimal-pad'}
        onChangeText={edit}
        // A number that was refused must not look like the one that counts.
        onBlur={() => value != null && (text || current) && setText(toText(current))}
      />
      <StepButtons
        label={label ?? placeholder}
        text={text}
        canStep={{ down: !disabled, up: !disabled }}
        onStep={(direction) => step(direction, direction === 'up' ? onIncrease : onDecrease)}
      />
    </Input>
  );
}
