import { useTranslation } from 'react-i18next';

import { RadioInlineGroup } from '@/components/forms/RadioInlineGroup';
import { RetryButton } from '@/components/forms/RetryButton';
import { useLoaded } from '@/components/lists/useLoaded';
import { Card } from '@/components/widgets/Card';
import { getSettleTypeList } from '@/core/api/smartCopyPublisherApi';

import { FigureField } from '../../pieces/publish/FigureField';
import { getPeriodUnit } from '../../pieces/vocabulary';

import type { PublishFormState } from './usePublishForm';

interface TermFieldsProps {
  form: PublishFormState;
  currency: string;
  /** What the minimum deposit can be. */
  depositText: string;
}

/** What followers put in at least, what they pay, and how often. */
export function TermFields({ form, currency, depositText }: TermFieldsProps) {
  const { t } = useTranslation('qelRelease', { keyPrefix: 'stepTwoForm' });
  const { data, status, reload } = useLoaded([], getSettleTypeList);
  const { periodUnit } = form.values;
  const fields = [
    {
      ...form.field('minimumDeposit'),
      title: t('titles.minimumDeposit'),
      unit: currency,
      placeholder: depositText,
    },
    {
      ...form.field('fee'),
      title: t('titles.profitShare'),
      unit: '%',
      placeholder: t('placeholders.enterProfitShare'),
    },
    {
      ...form.field('periodLength'),
      digits: 0,
      title: t('titles.settlementPeriod'),
      unit: periodUnit && getPeriodUnit(periodUnit),
      placeholder: t('placeholders.enterMinimumDeposit'),
    },
  ];

  return (
    <Card>
      {fields.map((field) => (
        <FigureField key={field.title} {...field} />
      ))}
      {status === 'failed' ? (
        <RetryButton onPress={reload} />
      ) : (
        <RadioInlineGroup
          direction="wrap"
          options={(data ?? []).map((unit) => ({
            value: unit,
            label: getPeriodUnit(unit),
          }))}
          value={periodUnit}
          onChange={(periodUnit) => {
            form.set({ periodUnit });
            form.showError('periodLength');
          }}
        />
      )}
    </Card>
  );
}
