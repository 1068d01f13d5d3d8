import type { ComponentProps, ReactNode } from 'react';

import { FormSection } from '@/components/page/FormSection';
import { cn } from '@/components/ui/cn';
import { Input, InputField } from '@/components/ui/Input';
import { ErrorMessage } from '@/components/widgets/ErrorMessage';

interface FieldProps {
  title: string;
  error?: string;
  children?: ReactNode;
}

/** A titled input with room for its message. */
export const Field = ({ title, error, children }: FieldProps) => (
  <FormSection title={title}>
    {children}
    <ErrorMessage error={error} />
  </FormSection>
);

/** For inputs that draw their own box. */
export const boxClass = (error?: string) => cn('border-border-200', error && 'border-error-500');

interface TextFieldProps extends Omit<FieldProps, 'children'>, ComponentProps<typeof InputField> {
  isLocked?: boolean;
}

/** A line of text that is taken as typed. */
export const TextField = ({ title, error, isLocked = false, ...field }: TextFieldProps) => (
  <Field title={title} error={error}>
    <Input isReadOnly={isLocked} className={cn(boxClass(error), isLocked && 'opacity-60')}>
      <InputField aria-label={title} autoCapitalize="none" autoCorrect={false} {...field} />
    </Input>
  </Field>
);
