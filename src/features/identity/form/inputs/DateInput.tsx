import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';

import { asksFor } from '../../fieldMeaning';
import { fieldPrompt } from '../fieldChecks';
import { asText } from '../formValues';

import { CheckboxSelf } from './CheckboxGroup';
import { dateKindOf, LONG_TERM } from './dateChoice';
import { DateSheet } from './DateSheet';
import { boxOf, type StepInputProps } from './inputProps';

export function DateInput({ item, value: date, onChange, error }: StepInputProps) {
  const { t } = useTranslation('kyc');
  const [isOpen, setOpen] = useState(false);
  const value = asText(date);
  const canLast = asksFor(item.field, 'documentExpiry');
  const isLongTerm = canLast && value === LONG_TERM;
  const prompt = fieldPrompt(item);
  const shown = isLongTerm ? '' : value || prompt;

  return (
    <>
      <Pressable
        role="button"
        aria-label={`${item.title}: ${isLongTerm ? t('archive.longTime') : shown}`}
        disabled={isLongTerm}
        onPress={() => setOpen(true)}
        className={cn(
          'flex-row items-center gap-2 rounded-lg border px-3',
          boxOf(error),
          isLongTerm ? 'bg-background-100 opacity-60' : 'active:opacity-70',
        )}
      >
        <Text
          numberOfLines={1}
          className={cn('flex-1 text-sm', value ? 'text-text-900' : 'text-text-400')}
        >
          {shown}
        </Text>
        <Icon name="calendar" size={18} className="text-text-500" />
      </Pressable>
      {canLast && (
        <CheckboxSelf
          label={t('archive.longTime')}
          isChecked={isLongTerm}
          onPress={() => onChange(isLongTerm ? '' : LONG_TERM)}
        />
      )}
      <DateSheet
        isOpen={isOpen}
        kind={dateKindOf(item.field)}
        value={value}
        onConfirm={(date) => {
          onChange(date);
          setOpen(false);
        }}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
