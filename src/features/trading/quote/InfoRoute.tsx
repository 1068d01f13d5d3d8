import { Fragment, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, Text, View } from 'react-native';

import { Card } from '@/components/widgets/Card';
import { DashedDivider } from '@/components/widgets/DashedDivider';
import { normalizeTradingSessions } from '@/core/trading/sessions';
import { useAppSelector } from '@/store/hooks';
import { selectSymbolInfoBySymbol } from '@/store/slice/AccountSlice';

const FACTS = {
  decimalPlaces: 'digits',
  contractSize: 'contract_size',
  marginCurrency: 'currency',
  minVolume: 'min_volume',
  maxVolume: 'max_volume',
} as const;

const WEEK = [
  'sunday',
  'monday',
  'tuesday',
  'wednesday',
  'thursday',
  'friday',
  'saturday',
] as const;

interface FactCardProps {
  title: string;
  rows: { label: string; values: ReactNode[] }[];
}

const FactCard = ({ title, rows }: FactCardProps) => (
  <Card>
    <Text role="heading" className="pb-1 text-sm font-bold text-text-950">
      {title}
    </Text>
    {rows.map(({ label, values }, index) => (
      <Fragment key={label}>
        {index > 0 && <DashedDivider />}
        <View className="min-h-11 flex-row items-center justify-between gap-4 py-2">
          <Text className="shrink text-sm text-text-600">{label}</Text>
          <View className="items-end gap-1">
            {values.map((value, line) => (
              <Text key={line} className="text-sm text-text-900">
                {value}
              </Text>
            ))}
          </View>
        </View>
      </Fragment>
    ))}
  </Card>
);

/** What a symbol's contract is like, and when it is traded by the trade server's clock. */
export function InfoRoute({ currentSymbol }: { currentSymbol: string }) {
  const { t } = useTranslation('trade', { keyPrefix: 'infoRoute' });
  const info = useAppSelector(selectSymbolInfoBySymbol(currentSymbol));
  const sessions = normalizeTradingSessions(info?.sessions_quote);
  const facts = Object.entries(FACTS) as [keyof typeof FACTS, (typeof FACTS)[keyof typeof FACTS]][];
  return (
    <ScrollView
      className="flex-1 bg-background-50"
      contentContainerClassName="gap-3 p-3"
      showsVerticalScrollIndicator={false}
    >
      <FactCard
        title={t('tradeInfo.title')}
        rows={facts.map(([label, field]) => ({
          label: t(`tradeInfo.${label}`),
          values: [info?.[field]],
        }))}
      />
      <FactCard
        title={t('tradingTime.title')}
        rows={WEEK.map((day, index) => {
          const hours = (sessions[index] ?? []).map(({ open, close }) => `${open}-${close}`);
          return {
            label: t(`weekdays.${day}`),
            values: hours.length > 0 ? hours : [t('notTradable')],
          };
        })}
      />
    </ScrollView>
  );
}
