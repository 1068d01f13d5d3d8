/*
 * Draws a titled select for one part of a material's code. It keeps no choice itself: the value
 * comes from the parent, and a new one goes back through onChange.
 */
import { useTranslation } from 'react-i18next';

import { Field } from '@/components/forms/Field';
import type { PickerOption } from '@/components/forms/picker/options';
import { Select } from '@/components/forms/Select';

interface FormatFieldProps {
  /**
   * Also the translation key of the title, so a new name needs a text in minePublicize.
   */
  name: 'size' | 'language' | 'platform';
  options: readonly PickerOption[];
  value: PickerOption['value'];
  isLoading: boolean;
  onChange: (value: PickerOption['value']) => void;
}

/** One of the choices that go into a material's code. */
export function FormatField({ name, options, value, isLoading, onChange }: FormatFieldProps) {
  // With no options the select is disabled, whether or not they are still loading.
  const { t } = useTranslation('minePublicize');
  return (
    <Field title={t(name)}>
      <Select
        title={t(name)}
        placeholder={t('select')}
        options={options}
        value={value}
        loading={isLoading}
        disabled={options.length === 0}
        onChange={(option) => onChange(option.value)}
      />
    </Field>
  );
}
