/*
 * Draws one field with its title, error and hint, and picks the input that suits its type.
 * StepForm uses it for the step's own fields and Shareholders for theirs. The two differ in the
 * name under which the value is stored and in whether an answer is demanded regardless of the
 * item.
 */
import type { ComponentType } from 'react';
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { Field } from '@/components/forms/Field';

import { asksFor } from '../fieldMeaning';
import { isRequired } from '../stepFields';

import { CheckboxInput, RadioInput, SelectInput } from './inputs/ChoiceInputs';
import { CountryInput } from './inputs/CountryInput';
import { DateInput } from './inputs/DateInput';
import { FileInput } from './inputs/FileInput';
import type { StepInputProps } from './inputs/inputProps';
import { PercentInput } from './inputs/PercentInput';
import { PhoneNumberInput } from './inputs/PhoneNumberInput';
import { LineInput, ParagraphInput } from './inputs/TextInputs';

interface StepFieldProps extends Omit<StepInputProps, 'onChange' | 'isShareholder'> {
  isShareholder?: boolean;
}

/**
 * The undefined in the type makes the compiler demand a fallback for types that are not listed;
 * LineInput serves as that.
 */
const INPUTS: Record<string, ComponentType<StepInputProps> | undefined> = {
  textarea: ParagraphInput,
  select: SelectInput,
  radio: RadioInput,
  checkbox: CheckboxInput,
  phone: PhoneNumberInput,
  percent: PercentInput,
  country: CountryInput,
  date: DateInput,
  image: FileInput,
  file: FileInput,
};

/**
 * Order matters: a field gets the first hint whose meaning it asks for.
 */
const HINTS = [
  { meaning: 'addressProof', text: 'archive.addressTips' },
  { meaning: 'reviewMethod', text: 'archive.auditTypeSub' },
] as const;

/** One field of a step, or of one of its shareholders. */
export function StepField({ isShareholder = false, ...input }: StepFieldProps) {
  // The name is where the value lives in the form. For a shareholder it differs from item.field,
  // which is why the hint is looked up by item.field.
  const { form, item, name, error } = input;
  const { t } = useTranslation('kyc');
  const hint = HINTS.find(({ meaning }) => asksFor(item.field, meaning))?.text;
  const Input = INPUTS[item.type] ?? LineInput;
  return (
    <Field title={item.title} isRequired={isShareholder || isRequired(item)} error={error}>
      {hint && <Text className="mb-2 text-xs text-text-500">{t(hint)}</Text>}
      <Input
        {...input}
        isShareholder={isShareholder}
        onChange={(value) => form.set({ [name]: value })}
      />
    </Field>
  );
}
