import type { TextInputProps } from 'react-native';

import { boxClass } from '@/components/forms/Field';
import { FilteredField } from '@/components/forms/FilteredField';
import { Textarea } from '@/components/forms/Textarea';
import { useColors } from '@/components/theme/ColorMode';
import { Input } from '@/components/ui/Input';

import { asksFor } from '../../fieldMeaning';
import { fieldPrompt } from '../fieldChecks';
import { asText } from '../formValues';

import { acceptName } from './inputFilters';
import { boxOf, type StepInputProps } from './inputProps';

const keyboardOf = ({ field, type }: StepInputProps['item']): TextInputProps['keyboardType'] => {
  if (type === 'phone') return 'phone-pad';
  return asksFor(field, 'email') ? 'email-address' : 'default';
};

/** A line of text; a person's name takes no digits. */
export function LineInput({ item, value, onChange, error, isShareholder }: StepInputProps) {
  const text = asText(value);
  const isName = !isShareholder && asksFor(item.field, 'firstName', 'lastName');
  return (
    <Input className={boxOf(error)}>
      <FilteredField
        value={text}
        filter={(typed) => (isName ? acceptName(typed, text) : typed)}
        onChangeText={onChange}
        aria-label={item.title}
        placeholder={fieldPrompt(item)}
        keyboardType={keyboardOf(item)}
        autoCapitalize={isName ? 'words' : 'none'}
        autoCorrect={false}
      />
    </Input>
  );
}

export function ParagraphInput({ item, value, onChange, error }: StepInputProps) {
  const colors = useColors();
  return (
    <Textarea
      value={asText(value)}
      onChangeText={onChange}
      aria-label={item.title}
      placeholder={fieldPrompt(item)}
      placeholderTextColor={colors.text400}
      className={boxClass(error)}
    />
  );
}
