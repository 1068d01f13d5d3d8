import type { ReactNode } from 'react';

import { Field } from '@/components/forms/Field';
import { useDecimalText } from '@/components/forms/useDecimalText';
import type { FieldError } from '@/components/forms/useFieldErrors';

import { UnitField } from '../publish/UnitField';

interface AmountFieldProps {
  title: string;
  placeholder: string;
  currency: string;
  value: string;
  onChangeText: (text: string) => void;
  onFocus?: () => void;
  isLocked?: boolean;
  /** How many it takes. */
  decimals?: number;
  error?: FieldError;
  /** Stands below while nothing is wrong. */
  hint?: ReactNode;
}

/** Takes the amount that goes into a product, or out of it. */
export const AmountField = ({
  title,
  currency,
  value,
  onChangeText,
  isLocked = false,
  decimals,
  error,
  hint,
  ...field
}: AmountFieldProps) => (
  <Field title={title} error={error} fieldClassName="mb-4">
    <UnitField
      {...field}
      {...useDecimalText({ value, onChangeText, digits: decimals })}
      editable={!isLocked}
      error={error}
      unit={currency}
      aria-label={title}
    />
    {!error && hint}
  </Field>
);
