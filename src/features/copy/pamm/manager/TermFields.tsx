import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Field } from '@/components/forms/Field';
import { MySwitch } from '@/components/forms/MySwitch';
import { RadioInlineGroup } from '@/components/forms/RadioInlineGroup';
import { RetryButton } from '@/components/forms/RetryButton';
import { useLoaded } from '@/components/lists/useLoaded';
import { Card } from '@/components/widgets/Card';
import { getPammSettleTypeList } from '@/core/api/pammPublishApi';

import { FigureField } from '../../pieces/publish/FigureField';

import type { PublishFormState } from './usePublishForm';

const CYCLES: Record<string, 'daily' | 'weekly' | 'monthly' | 'monthlyLastWeek' | undefined> = {
  days: 'daily',
  weeks: 'weekly',
  months: 'monthly',
  month_end: 'monthlyLastWeek',
};

/** What investors pay, how often, and whether they see the trades. */
export function TermFields({ form }: { form: PublishFormState }) {
  const { t } = useTranslation('pamm', { keyPrefix: 'stepTwoForm' });
  const { data, status, reload } = useLoaded([], getPammSettleTypeList);
  const { values, errors, set } = form;

  return (
    <Card>
      <FigureField
        {...form.field('performanceFee')}
        title={t('labels.profitShare')}
        unit="%"
        placeholder={t('placeholders.enterProfitShare')}
      />
      <FigureField
        {...form.field('managementFee')}
        title={t('labels.managementFeePerYear')}
        unit="%"
        placeholder={t('placeholders.enterManagementFee')}
      />
      <Field title={t('labels.settlementPeriod')} error={errors.cycle} fieldClassName="mb-3">
        {status === 'failed' ? (
          <RetryButton onPress={reload} />
        ) : (
          <RadioInlineGroup
            direction="wrap"
            options={(data ?? []).map((cycle) => ({
              value: cycle,
              label: CYCLES[cycle] ? t(`settlementPeriod.${CYCLES[cycle]}`) : cycle,
            }))}
            value={values.cycle}
            onChange={(cycle) => set({ cycle })}
          />
        )}
      </Field>
      <View className="min-h-8 flex-row items-center justify-between gap-3">
        <Text className="shrink text-sm font-medium text-text-950">{t('labels.tradeVisible')}</Text>
        <MySwitch
          value={values.showsTrades}
          onValueChange={(showsTrades) => set({ showsTrades })}
          aria-label={t('labels.tradeVisible')}
        />
      </View>
    </Card>
  );
}
