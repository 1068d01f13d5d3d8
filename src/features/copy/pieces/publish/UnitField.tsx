import type { ComponentProps } from 'react';
import { Text } from 'react-native';

import { boxClass } from '@/components/forms/Field';
import { FilteredField } from '@/components/forms/FilteredField';
import type { FieldError } from '@/components/forms/useFieldErrors';
import { Input } from '@/components/ui/Input';

interface UnitFieldProps extends ComponentProps<typeof FilteredField> {
  unit: string;
  error?: FieldError;
}

/** Takes a figure, with its unit behind it. */
export function UnitField({ unit, error, ...field }: UnitFieldProps) {
  return (
    <Input className={boxClass(error)}>
      <FilteredField keyboardType="decimal-pad" {...field} />
      <Text className="pe-3 text-sm text-text-500">{unit}</Text>
    </Input>
  );
}
