import type { ComponentProps } from 'react';

import { boxClass, TextBox } from '@/components/forms/Field';
import { Textarea } from '@/components/forms/Textarea';
import { useColors } from '@/components/theme/ColorMode';
import { toLatinDigits } from '@/core/format/latinDigits';
import { acceptName } from '@/core/format/typedText';

import { asksFor } from '../../fieldMeaning';
import { fieldPrompt } from '../fieldChecks';
import { asText } from '../formValues';

import { filterDocumentNumber } from './inputFilters';
import { boxOf, type StepInputProps } from './inputProps';

/** How a line is typed. `TextBox` has the rule for e-mail addresses; other texts stay as they are. */
function typingOf({ item, value, isShareholder }: StepInputProps): ComponentProps<typeof TextBox> {
  const { field, type } = item;
  if (type === 'phone') return { keyboardType: 'phone-pad', filter: toLatinDigits };
  if (asksFor(field, 'email')) return { keyboardType: 'email-address' };
  if (asksFor(field, 'documentNumber')) return { filter: filterDocumentNumber };
  if (!isShareholder && asksFor(field, 'firstName', 'lastName')) {
    return { filter: (typed) => acceptName(typed, asText(value)), autoCapitalize: 'words' };
  }
  return {};
}

export function LineInput(props: StepInputProps) {
  const { item, value, onChange, error } = props;
  return (
    <TextBox
      value={asText(value)}
      onChangeText={onChange}
      aria-label={item.title}
      placeholder={fieldPrompt(item)}
      boxClassName={boxOf(error)}
      {...typingOf(props)}
    />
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
