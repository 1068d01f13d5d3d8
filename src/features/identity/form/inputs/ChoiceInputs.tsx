import { toggleValue } from '@/components/forms/picker/options';
import { RadioInlineGroup } from '@/components/forms/RadioInlineGroup';
import { Select } from '@/components/forms/Select';

import { fieldPrompt } from '../fieldChecks';
import { asText } from '../formValues';

import { CheckboxGroup } from './CheckboxGroup';
import { optionsOf } from './choices';
import { boxOf, type StepInputProps } from './inputProps';

export function SelectInput({ item, value, onChange, error }: StepInputProps) {
  const chosen = asText(value);
  return (
    <Select
      title={item.title}
      options={optionsOf(item, [chosen])}
      value={chosen}
      onChange={({ value }) => onChange(value)}
      placeholder={fieldPrompt(item)}
      triggerClassName={boxOf(error)}
      triggerTextClassName="text-sm"
    />
  );
}

export function RadioInput({ item, value, onChange }: StepInputProps) {
  const chosen = asText(value);
  return (
    <RadioInlineGroup
      direction="vertical"
      options={optionsOf(item, [chosen])}
      value={chosen}
      onChange={onChange}
    />
  );
}

export function CheckboxInput({ item, value, onChange }: StepInputProps) {
  const chosen = Array.isArray(value) ? value : [];
  return (
    <CheckboxGroup
      options={optionsOf(item, chosen)}
      value={chosen}
      onChange={(option) => onChange(toggleValue(chosen, option))}
    />
  );
}
