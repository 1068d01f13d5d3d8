import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { Card } from '@/components/widgets/Card';
import type { SmartCopySignal } from '@/core/api/smartCopySignalsApi';

import { SettlementIntervalSheet } from '../../pieces/overview/SettlementIntervalSheet';
import { getPeriodUnit } from '../../pieces/vocabulary';

import { periodProgress, remainingParts } from './settlementPeriod';

const clock = (seconds: number): string => dayjs.unix(seconds).format('MM-DD HH:mm');

/** How far the settlement period of a signal has run, by the second. */
export function SettlementPeriodBar({ signal }: { signal: SmartCopySignal }) {
  const { t } = useTranslation();
  const { t: follow } = useTranslation('followTrade');
  const [isExplained, setExplained] = useState(false);
  const start = Number(signal.period_start_timestamp) || 0;
  const end = Number(signal.period_end_timestamp) || 0;
  const { period_type: unit = '', period_value: length } = signal;
  const isKnown = Boolean(start && end && unit && Number(length));

  const [now, setNow] = useState(() => dayjs().unix());
  useEffect(() => {
    if (!isKnown) return;
    const timer = setInterval(() => setNow(dayjs().unix()), 1000);
    return () => clearInterval(timer);
  }, [isKnown]);

  if (!isKnown) return null;
  const { percent, remaining } = periodProgress(start, end, now);
  const left = remainingParts(remaining);
  return (
    <Card className="gap-4">
      <View className="flex-row items-center justify-between gap-2">
        <Pressable
          role="button"
          hitSlop={12}
          onPress={() => setExplained(true)}
          className="shrink flex-row items-center gap-1 active:opacity-70"
        >
          <Text className="shrink text-xs text-text-900">
            {`${follow('settlement_period')} (${length} ${getPeriodUnit(unit)})`}
          </Text>
          <Icon name="kyc_none" size={12} className="text-text-500" />
        </Pressable>
        <Text className="shrink text-end text-xs text-text-700">
          {`${t('only_left')}  `}
          <Text className="text-warning-500">
            {t(`timeUnits.${left.unit}`, { value: left.value })}
          </Text>
        </Text>
      </View>
      <View
        accessible
        role="progressbar"
        aria-label={follow('settlement_period')}
        // Phones say how far it is only if they know from where to where.
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(percent)}
        className="h-2.5 rounded-full bg-background-100"
      >
        <View className="h-full rounded-full bg-success-500" style={{ width: `${percent}%` }} />
        <View className="absolute -top-3" style={{ left: `${percent}%` }}>
          <Icon name="triangle" size={10} className="-ms-[5px] text-success-500" />
        </View>
      </View>
      <View className="flex-row justify-between">
        <Text className="text-xs text-text-500">{clock(start)}</Text>
        <Text className="text-xs text-text-500">{clock(end)}</Text>
      </View>
      <SettlementIntervalSheet isOpen={isExplained} onClose={() => setExplained(false)} />
    </Card>
  );
}
