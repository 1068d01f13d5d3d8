import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';

import { FormSection } from '@/components/page/FormSection';
import { useColors } from '@/components/theme/ColorMode';
import { cn } from '@/components/ui/cn';
import { Input, InputField } from '@/components/ui/Input';
import { useRevealedMessage } from '@/components/ui/reveal';
import { WrongFieldContext } from '@/components/ui/wrongField';
import { ErrorMessage } from '@/components/widgets/ErrorMessage';
import { withoutEndBlank } from '@/core/format/searchText';

import { FilteredField } from './FilteredField';
import type { FieldError } from './useFieldErrors';

interface FieldProps {
  title: string;
  /** Marks the title, where other fields of the form can stay empty. */
  isRequired?: boolean;
  error?: FieldError;
  /** Takes the room below away ("mb-0") where the fields' container leaves gaps. */
  fieldClassName?: string;
  children?: ReactNode;
}

/** A titled input with room for its message. */
export function Field({ title, isRequired, error, fieldClassName, children }: FieldProps) {
  return (
    <View ref={useRevealedMessage(error)} collapsable={false}>
      <FormSection title={title} required={isRequired} className={fieldClassName}>
        <WrongFieldContext value={error !== undefined}>{children}</WrongFieldContext>
        <ErrorMessage error={error?.text} />
      </FormSection>
    </View>
  );
}

/** For inputs that draw their own box. */
export const boxClass = (error?: FieldError) =>
  cn('border-border-200', error && 'border-error-500');

interface TextBoxProps extends ComponentProps<typeof InputField> {
  error?: FieldError;
  isLocked?: boolean;
  /** What the field shows of a text that was typed or pasted. */
  filter?: (typed: string) => string;
  /** Classes of the box. */
  boxClassName?: string;
}

/** Takes a line of text. */
export function TextBox({
  error,
  isLocked = false,
  keyboardType,
  filter: ownFilter,
  boxClassName,
  ...rest
}: TextBoxProps) {
  const colors = useColors();
  const filter = ownFilter ?? (keyboardType === 'email-address' ? withoutEndBlank : undefined);
  const field = {
    placeholderTextColor: colors.text400,
    autoCapitalize: 'none',
    autoCorrect: false,
    keyboardType,
    ...rest,
  } as const;
  return (
    <Input
      isReadOnly={isLocked}
      className={cn(boxClass(error), isLocked && 'opacity-60', boxClassName)}
    >
      {filter ? <FilteredField {...field} filter={filter} /> : <InputField {...field} />}
    </Input>
  );
}

type TextFieldProps = Pick<FieldProps, 'title' | 'fieldClassName'> & TextBoxProps;

export const TextField = ({ title, fieldClassName, ...box }: TextFieldProps) => (
  <Field title={title} error={box.error} fieldClassName={fieldClassName}>
    <TextBox aria-label={title} {...box} />
  </Field>
);
