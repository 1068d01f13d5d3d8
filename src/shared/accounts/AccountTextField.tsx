import { Text, type TextInputProps } from 'react-native';

import { boxClass, Field } from '@/components/forms/Field';
import { FilteredField } from '@/components/forms/FilteredField';
import type { FieldError } from '@/components/forms/useFieldErrors';
import { Input } from '@/components/ui/Input';

import { ACCOUNT_TEXT_LENGTH, filterAccountText } from './accountText';

interface AccountTextFieldProps extends TextInputProps {
  title: string;
  error?: FieldError;
  value: string;
  /** Shows how much of the room is taken. */
  isCounted?: boolean;
}

/** A titled field for what the trade servers store: names, logins and passwords. */
export function AccountTextField({
  title,
  error,
  value,
  isCounted = false,
  ...field
}: AccountTextFieldProps) {
  return (
    <Field title={title} error={error}>
      <Input className={boxClass(error)}>
        <FilteredField
          aria-label={title}
          value={value}
          filter={filterAccountText}
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect={false}
          {...field}
        />
        {isCounted && (
          <Text className="text-xs text-text-500">{`${value.length}/${ACCOUNT_TEXT_LENGTH}`}</Text>
        )}
      </Input>
    </Field>
  );
}
