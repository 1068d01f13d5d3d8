import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { FilteredField } from '@/components/forms/FilteredField';
import { Input, InputSlot } from '@/components/ui/Input';

import { asText } from '../formValues';

import { formatDigit, settlePercent } from './inputFilters';
import { boxOf, type StepInputProps } from './inputProps';

export function PercentInput({ item, value, onChange, error }: StepInputProps) {
  const { t } = useTranslation('kyc');
  const text = asText(value);
  return (
    <Input className={boxOf(error)}>
      <FilteredField
        value={text}
        filter={(typed) => formatDigit(typed, 2)}
        onChangeText={onChange}
        onBlur={() => {
          const settled = settlePercent(text);
          if (settled !== value) onChange(settled);
        }}
        aria-label={item.title}
        placeholder={t('archive.percentTips')}
        keyboardType="decimal-pad"
      />
      <InputSlot>
        <Text className="text-sm text-text-900">%</Text>
      </InputSlot>
    </Input>
  );
}
