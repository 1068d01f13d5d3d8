import { useRef, type ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { DateRangeButton } from '@/components/forms/DateRangeButton';
import { TypeMenu } from '@/components/forms/TypeMenu';
import { FormSection } from '@/components/page/FormSection';

interface DateFieldProps<Key extends string> extends Omit<
  ComponentProps<typeof DateRangeButton>,
  'joint' | 'glyph' | 'className' | 'textClassName' | 'label'
> {
  heading: string;
  /** What the days are of, where that can be chosen. */
  types?: readonly { key: Key; title: string }[];
  type?: Key;
  onTypeChange?: (type: Key) => void;
}

/** The field of a filter in which its days are picked. */
export function DateField<Key extends string = never>({
  heading,
  types,
  type,
  onTypeChange,
  ...button
}: DateFieldProps<Key>) {
  const { t } = useTranslation('ibReport');
  const box = useRef<View>(null);
  return (
    <FormSection title={heading}>
      <View
        ref={box}
        className="h-12 flex-row items-center rounded-lg border border-border-100 bg-background-0"
      >
        {types && type && (
          <TypeMenu
            types={types}
            type={type}
            anchor={box}
            onChoose={(next) => onTypeChange?.(next)}
            className="border-e border-border-100"
          />
        )}
        <DateRangeButton
          label={heading}
          // The catalogue's word has its blanks around it.
          joint={t('commissionReport.filters.dateRange').trim()}
          glyph="date-icon"
          className="h-full flex-1 justify-between px-3"
          textClassName="text-text-900"
          {...button}
        />
      </View>
    </FormSection>
  );
}
