import type { ComponentType } from 'react';
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { Field } from '@/components/forms/Field';

import { CheckboxInput, RadioInput, SelectInput } from './ChoiceInputs';
import { CountryField } from './CountryField';
import { DateField } from './DateField';
import { FileField } from './FileField';
import { PercentInput } from './PercentInput';
import { PhoneField } from './PhoneField';
import { isRequired } from './stepFields';
import type { StepInputProps } from './stepInput';
import { LineInput, ParagraphInput } from './TextInputs';

interface StepFieldProps extends Omit<StepInputProps, 'onChange' | 'isShareholder'> {
  isShareholder?: boolean;
}

const INPUTS: Record<string, ComponentType<StepInputProps> | undefined> = {
  textarea: ParagraphInput,
  select: SelectInput,
  radio: RadioInput,
  checkbox: CheckboxInput,
  phone: PhoneField,
  percent: PercentInput,
  country: CountryField,
  date: DateField,
  image: FileField,
  file: FileField,
};

const HINTS = [
  { key: 'proof_ddress', text: 'archive.addressTips' },
  { key: 'kyc_type', text: 'archive.auditTypeSub' },
] as const;

/** One field of a step, or of one of its shareholders. */
export function StepField({
  form,
  item,
  name,
  value,
  error,
  isShareholder = false,
}: StepFieldProps) {
  const { t } = useTranslation('kyc');
  const hint = HINTS.find(({ key }) => item.field.includes(key))?.text;
  const Input = INPUTS[item.type] ?? LineInput;
  return (
    <Field title={item.title} isRequired={isShareholder || isRequired(item)} error={error}>
      {hint && <Text className="mb-2 text-xs text-text-500">{t(hint)}</Text>}
      <Input
        {...{ form, item, name, value, error, isShareholder }}
        onChange={(value) => form.set({ [name]: value })}
      />
    </Field>
  );
}
