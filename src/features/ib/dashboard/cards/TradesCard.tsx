import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { ChartTabs } from '@/components/charts/ChartControls';
import { useLoaded } from '@/components/lists/useLoaded';
import { getIndexData, type TradeFigures } from '@/core/api/agentDashboardApi';
import type { Id } from '@/core/api/shapes';
import { withColon } from '@/core/format/withColon';

import type { Days } from '../../pieces/dateRules';
import { figureText, upToDecimals, withDecimals } from '../figures';
import { boundsOf, todayStart } from '../period';

import { FigureCard } from './FigureCard';
import { Recent } from './Recent';
import { LevelSelect, ServerSelect } from './selects';
import { StatPanel } from './StatPanel';

type Field = keyof TradeFigures;

interface Kind {
  name: 'tradeVolume' | 'selfTrade' | 'copyTrade' | 'pammTrade';
  lots: readonly [total: Field, today: Field, yesterday: Field];
  /** In millions of dollars. */
  amounts?: readonly [total: Field, today: Field, yesterday: Field];
  decimals: number;
}

const KINDS: readonly Kind[] = [
  {
    name: 'tradeVolume',
    lots: ['total_trade_volume', 'today_trade_volume', 'yesterday_trade_volume'],
    amounts: ['total_trade_amount', 'today_trade_amount', 'yesterday_trade_amount'],
    decimals: 2,
  },
  {
    name: 'selfTrade',
    lots: ['mt_trade_volume', 'today_mt_trade_volume', 'yesterday_mt_trade_volume'],
    amounts: ['mt_trade_amount', 'today_mt_trade_amount', 'yesterday_mt_trade_amount'],
    decimals: 2,
  },
  {
    name: 'copyTrade',
    lots: ['follow_trade_volume', 'today_follow_trade_volume', 'yesterday_follow_trade_volume'],
    decimals: 5,
  },
  {
    name: 'pammTrade',
    lots: ['pamm_trade_volume', 'today_pamm_trade_volume', 'yesterday_pamm_trade_volume'],
    decimals: 5,
  },
];

const MILLIONS = upToDecimals(4);

/** What customers have traded, in all and by kind. */
export function TradesCard({ days }: { days: Days }) {
  const { t } = useTranslation('panelIb');
  const [level, setLevel] = useState('1');
  const [server, setServer] = useState<Id>('');
  const [currency, setCurrency] = useState('');
  const source = useLoaded(
    [days, level, server, currency],
    ([days, data_level, server_id, currency]) =>
      getIndexData({
        type: 'trade',
        currency,
        server_id,
        data_level,
        today_start_time: todayStart(),
        ...boundsOf(days, undefined),
      }),
  );
  const { data } = source;
  return (
    <FigureCard
      source={source}
      controls={
        <>
          <LevelSelect value={level} onChange={setLevel} />
          <ServerSelect
            withDemo
            value={server}
            onChange={setServer}
            choices={[days, level, server, currency]}
          />
        </>
      }
    >
      <View className="flex-row">
        <ChartTabs
          options={[
            { value: '', label: t('all') },
            { value: 'USD', label: t('currencyUSD') },
            { value: 'USC', label: t('currencyUSC') },
          ]}
          value={currency}
          onChange={setCurrency}
        />
      </View>
      {KINDS.map(({ name, lots: [total, today, yesterday], amounts, decimals }, index) => (
        <StatPanel
          key={name}
          isFirst={index === 0}
          name={`${t(name)} (${t('tradeLot')})`}
          total={data?.[total]}
          today={data?.[today]}
          yesterday={data?.[yesterday]}
          format={withDecimals(decimals)}
          right={
            amounts && (
              <View className="gap-1.5">
                <Text className="text-xs text-text-600">
                  {withColon(t('millionUSD'))}{' '}
                  <Text className="text-text-950">{figureText(data?.[amounts[0]], MILLIONS)}</Text>
                </Text>
                <Recent
                  today={data?.[amounts[1]]}
                  yesterday={data?.[amounts[2]]}
                  format={MILLIONS}
                  todayFormat={withDecimals(4)}
                />
              </View>
            )
          }
        />
      ))}
    </FigureCard>
  );
}
