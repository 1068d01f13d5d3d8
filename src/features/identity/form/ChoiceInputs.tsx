/*
 * Inputs for fields with fixed choices: one value from a list, one from radio buttons, or several
 * from checkboxes. Each reads its value from the form under its name and writes back there through
 * form.set. All of them get their choices from optionsOf, which also takes the current value.
 */
import { toggleValue } from '@/components/forms/picker/options';
import { RadioInlineGroup } from '@/components/forms/RadioInlineGroup';
import { Select } from '@/components/forms/Select';

import { CheckboxGroup } from './CheckboxGroup';
import { optionsOf } from './choices';
import { fieldPrompt } from './fieldChecks';
import { asText } from './formValues';
import { boxOf, type StepInputProps } from './stepInput';

export function SelectInput({ form, item, name, error }: StepInputProps) {
  // A saved value that is no longer offered still gets an option of its own, so the field does not
  // look unanswered.
  const value = asText(form.values[name]);
  return (
    <Select
      title={item.title}
      options={optionsOf(item, [value])}
      value={value}
      onChange={({ value }) => form.set({ [name]: value })}
      placeholder={fieldPrompt(item)}
      triggerClassName={boxOf(error)}
      triggerTextClassName="text-sm"
    />
  );
}

export function RadioInput({ form, item, name }: StepInputProps) {
  const value = asText(form.values[name]);
  return (
    <RadioInlineGroup
      direction="vertical"
      options={optionsOf(item, [value])}
      value={value}
      onChange={(value) => form.set({ [name]: value })}
    />
  );
}

export function CheckboxInput({ form, item, name }: StepInputProps) {
  const value = form.values[name];
  // Anything but a list counts as nothing ticked, and the next tick then stores a list.
  const chosen = Array.isArray(value) ? value : [];
  return (
    <CheckboxGroup
      options={optionsOf(item, chosen)}
      value={chosen}
      onChange={(option) => form.set({ [name]: toggleValue(chosen, option) })}
    />
  );
}
