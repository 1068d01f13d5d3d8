import type { ComponentProps, ReactNode } from 'react';

import { FormSection } from '@/components/page/FormSection';
import { useColors } from '@/components/theme/ColorMode';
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

interface TextBoxProps extends ComponentProps<typeof InputField> {
  error?: string;
  isLocked?: boolean;
  /** Classes of the box. */
  boxClassName?: string;
}

/** Takes a line of text as it is typed. */
export function TextBox({ error, isLocked = false, boxClassName, ...field }: TextBoxProps) {
  const colors = useColors();
  return (
    <Input
      isReadOnly={isLocked}
      className={cn(boxClass(error), isLocked && 'opacity-60', boxClassName)}
    >
      <InputField
        placeholderTextColor={colors.text400}
        autoCapitalize="none"
        autoCorrect={false}
        {...field}
      />
    </Input>
  );
}

export const TextField = ({ title, ...box }: { title: string } & TextBoxProps) => (
  <Field title={title} error={box.error}>
    <TextBox aria-label={title} {...box} />
  </Field>
);
