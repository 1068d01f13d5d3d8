import type { ReactNode } from 'react';

import { acceptDecimal } from '@/components/forms/decimalText';
import { Field } from '@/components/forms/Field';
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
  isLocked = false,
  decimals = 2,
  error,
  hint,
  ...field
}: AmountFieldProps) => (
  <Field title={title} error={error} fieldClassName="mb-4">
    <UnitField
      {...field}
      value={value}
      editable={!isLocked}
      error={error}
      unit={currency}
      aria-label={title}
      filter={(typed) => acceptDecimal(typed, decimals) ?? value}
    />
    {!error && hint}
  </Field>
);
