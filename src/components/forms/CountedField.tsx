/*
 * Puts a title, an error state and a running character count around a filtered input.
 */
import type { ComponentProps } from 'react';
import { Text } from 'react-native';

import { Input, InputSlot } from '@/components/ui/Input';

import { boxClass, Field } from './Field';
import { FilteredField } from './FilteredField';
import type { FieldError } from './useFieldErrors';

interface CountedFieldProps extends Omit<ComponentProps<typeof FilteredField>, 'filter'> {
  title: string;
  error?: FieldError;
  value: string;
  /**
   * Required because it is printed as the second half of the count: "abc" with a limit of 10 reads
   * 3/10. Length counts UTF-16 units, so one emoji can take two.
   */
  maxLength: number;
  filter?: (typed: string) => string;
}

/**
 * Used when the caller gives no `filter`; it hands the typed text back unchanged.
 */
const keepAll = (typed: string): string => typed;

/** A titled line of text that tells how much of its room is taken. */
export function CountedField({ title, error, filter = keepAll, ...field }: CountedFieldProps) {
  return (
    <Field title={title} error={error}>
      <Input className={boxClass(error)}>
        <FilteredField aria-label={title} autoCapitalize="none" filter={filter} {...field} />
        <InputSlot>
          <Text className="text-xs text-text-500">{`${field.value.length}/${field.maxLength}`}</Text>
        </InputSlot>
      </Input>
    </Field>
  );
}
