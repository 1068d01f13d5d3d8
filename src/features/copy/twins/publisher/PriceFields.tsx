import { View } from 'react-native';

import { FigureField } from '../../pieces/publish/FigureField';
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
      return (
        <FigureField
          key={name}
          {...form.field(name)}
          title={t(title)}
          unit="USD"
          placeholder={t(placeholder)}
        />
      );
    })}
  </View>
);
