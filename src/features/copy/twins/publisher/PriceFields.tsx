import { View } from 'react-native';

import { acceptDecimal } from '@/components/forms/decimalText';
import { Field } from '@/components/forms/Field';

import { UnitField } from '../../pieces/publish/UnitField';
import type { TwinText } from '../texts';

import { PRICES } from './newRelease';
import type { ReleaseFormState } from './useReleaseForm';

const TEXTS = {
  fee: ['form.monthlyFee', 'form.placeholders.enterMonthlyFee'],
  season_fee: ['form.quarterlyFee', 'form.placeholders.enterQuarterlyFee'],
  half_year_fee: ['form.halfYearFee', 'form.placeholders.enterHalfYearFee'],
  year_fee: ['form.yearlyFee', 'form.placeholders.enterYearlyFee'],
} as const;

interface PriceFieldsProps {
  form: ReleaseFormState;
  t: TwinText['releases'];
}

/** What followers pay, by how long they subscribe. */
export const PriceFields = ({ form, t }: PriceFieldsProps) => (
  <View>
    {PRICES.map((name) => {
      const [title, placeholder] = TEXTS[name];
      const field = form.field(name);
      return (
        <Field key={name} title={t(title)} error={field.error} fieldClassName="mb-3">
          <UnitField
            {...field}
            unit="USD"
            aria-label={t(title)}
            placeholder={t(placeholder)}
            filter={(typed) => acceptDecimal(typed, 2, field.value) ?? field.value}
          />
        </Field>
      );
    })}
  </View>
);
