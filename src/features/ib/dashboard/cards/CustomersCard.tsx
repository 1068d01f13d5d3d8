import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { useLoaded } from '@/components/lists/useLoaded';
import { getIndexData } from '@/core/api/agentDashboardApi';
import { toNumber } from '@/core/format/amount';
import { withColon } from '@/core/format/withColon';
import type { Numeric } from '@/core/trading/types';

import type { Days } from '../../pieces/dateRules';
import { figureText, whole } from '../figures';
import { boundsOf, todayStart } from '../period';

import { FigureCard } from './FigureCard';
import { StatPanel } from './StatPanel';

interface SplitProps {
  direct: Numeric | undefined;
  indirect: Numeric | undefined;
}

/** How many came through the broker, and how many through others. */
function Split({ direct, indirect }: SplitProps) {
  const { t } = useTranslation('panelIb');
  const parts = [
    { label: t('direct'), value: toNumber(direct), colour: 'bg-warning-300' },
    { label: t('indirect'), value: toNumber(indirect), colour: 'bg-primary-300' },
  ];
  if (!parts.every(({ value }) => value > 0)) return null;
  return (
    <View className="gap-2 pt-1">
      <View className="h-2 flex-row overflow-hidden rounded-full">
        {parts.map(({ label, value, colour }) => (
          <View key={label} className={colour} style={{ flex: value }} />
        ))}
      </View>
      <View className="flex-row flex-wrap gap-x-4 gap-y-1">
        {parts.map(({ label, value, colour }) => (
          <View key={label} className="flex-row items-center gap-1.5">
            <View className={`size-2 rounded-full ${colour}`} />
            <Text className="text-xs text-text-700">
              {withColon(label)} {whole(value)}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/** How many customers the broker has, and how many of these are brokers themselves. */
export function CustomersCard({ days }: { days: Days }) {
  const { t } = useTranslation('panelIb');
  const source = useLoaded(
    [days],
    ([days]) =>
      getIndexData({ type: 'customer', today_start_time: todayStart(), ...boundsOf(days, '') }),
    { keepsData: true },
  );
  const { data } = source;
  const groups = [
    { name: 'IB', field: 'ib_' },
    { name: t('customers'), field: 'direcr_' },
  ] as const;
  return (
    <FigureCard title={t('customerStats')} source={source}>
      <StatPanel
        isFirst
        name={t('totalCustomers')}
        total={data?.total_members}
        today={data?.today_new_members}
        yesterday={data?.yesterday_new_members}
        format={whole}
      >
        <Split direct={data?.self_members} indirect={data?.indirect_members} />
      </StatPanel>
      {groups.map(({ name, field }) => (
        <StatPanel
          key={field}
          name={name}
          total={data?.[`${field}total_members`]}
          today={data?.[`${field}today_new_members`]}
          yesterday={data?.[`${field}yesterday_new_members`]}
          format={whole}
          right={
            <View className="gap-1.5">
              {(['self', 'indirect'] as const).map((way) => (
                <View key={way} className="flex-row gap-1.5">
                  <Text className="text-xs text-text-600">
                    {t(way === 'self' ? 'direct' : 'indirect')}
                  </Text>
                  <Text className="text-xs text-text-900">
                    {figureText(data?.[`${field}${way}_members`], whole)}
                  </Text>
                </View>
              ))}
            </View>
          }
        />
      ))}
    </FigureCard>
  );
}
