import type { ComponentProps } from 'react';

import { boxClass, Field } from './Field';
import { PasswordInput } from './PasswordInput';
import type { FieldError } from './useFieldErrors';

interface PasswordFieldProps extends ComponentProps<typeof PasswordInput> {
  title: string;
  error?: FieldError;
  fieldClassName?: string;
}

/** A titled password with room for its message. */
export const PasswordField = ({ title, error, fieldClassName, ...input }: PasswordFieldProps) => (
  <Field title={title} error={error} fieldClassName={fieldClassName}>
    <PasswordInput aria-label={title} className={boxClass(error)} {...input} />
  </Field>
);
