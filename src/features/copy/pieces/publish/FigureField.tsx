import type { ComponentProps } from 'react';

import { Field } from '@/components/forms/Field';
import { useDecimalText } from '@/components/forms/useDecimalText';

import { UnitField } from './UnitField';

interface FigureFieldProps extends Omit<ComponentProps<typeof UnitField>, 'filter'> {
  title: string;
  value: string;
  /** The decimals that it takes. */
  digits?: number;
  fieldClassName?: string;
}

/** A titled field for an amount, a rate or a number. */
export const FigureField = ({
  title,
  digits,
  fieldClassName = 'mb-3',
  ...field
}: FigureFieldProps) => (
  <Field title={title} error={field.error} fieldClassName={fieldClassName}>
    <UnitField aria-label={title} {...field} {...useDecimalText({ ...field, digits })} />
  </Field>
);
