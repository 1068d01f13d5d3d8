import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable } from 'react-native';

import { Icon, type IconName } from '@/components/theme/Icon';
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

interface InputNumberProps extends NumberRules {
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
  defaultValue = 0,
  placeholder = '请输入数字',
  disabled = false,
  className,
  'aria-label': label,
  onValueChange,
  onIncrease,
  onDecrease,
  ...rules
}: InputNumberProps) {
  const { t } = useTranslation();
  const current = value ?? defaultValue;
  const [text, setText] = useState(() => toText(current));
  const [lastCurrent, setLastCurrent] = useState(current);

  if (current !== lastCurrent) {
    setLastCurrent(current);
    // "12.", "12.0" and "012" stay as they were typed.
    if (!showsValue(text, current)) setText(toText(current));
  }

  // The first digit takes the place of a lone 0.
  const filter = (typed: string) =>
    filterNumber(text === '0' ? typed.replace(/^0(?=\d)/, '') : typed, rules);

  function edit(next: string) {
    setText(next);
    const number = readNumber(next, rules);
    if (number !== undefined) onValueChange?.(number);
  }

  function step(direction: 'up' | 'down', onStep?: () => void) {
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
        keyboardType={rules.integerOnly ? 'numeric' : 'decimal-pad'}
        onChangeText={edit}
        // A number that was refused must not look like the one that counts.
        onBlur={() => value != null && (text || current) && setText(toText(current))}
      />
      <StepButton
        name="minus"
        label={t('decrease')}
        disabled={disabled}
        onPress={() => step('down', onDecrease)}
      />
      <StepButton
        name="plus"
        label={t('increase')}
        disabled={disabled}
        onPress={() => step('up', onIncrease)}
      />
    </Input>
  );
}

interface StepButtonProps {
  name: IconName;
  label: string;
  disabled: boolean;
  onPress: () => void;
}

function StepButton({ name, label, ...press }: StepButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      hitSlop={{ top: 8, bottom: 8, left: 4, right: 4 }}
      className={cn(
        'rounded-md bg-background-100 p-1',
        press.disabled ? 'opacity-50' : 'active:bg-background-200',
      )}
      {...press}
    >
      <Icon name={name} size={20} className="text-text-700" />
    </Pressable>
  );
}
