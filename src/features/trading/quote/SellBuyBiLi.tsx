import { useEffect, useEffectEvent } from 'react';
import { Text, View } from 'react-native';

import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { useLoaded } from '@/components/lists/useLoaded';
import { getKLineChartRatioApi } from '@/core/api/tradeApi';

const INTERVAL = 30_000;

/** How many of all traders sell, and how many buy. */
export function SellBuyBiLi() {
  const isInFront = useScreenFocus();
  const ratio = useLoaded(isInFront ? [] : null, getKLineChartRatioApi, { keepsData: true });
  const ask = useEffectEvent(() => void ratio.refresh());
  useEffect(() => {
    if (!isInFront) return;
    const timer = setInterval(() => ask(), INTERVAL);
    return () => clearInterval(timer);
  }, [isInFront]);

  const { sell = 0, buy = 0 } = ratio.data ?? {};
  const share = (percent: number | string) => ({ width: `${Number(percent) || 0}%` as const });
  return (
    <View className="flex-row items-center gap-2 border-t border-border-100 px-3 py-2">
      <Text className="min-w-8 text-xs font-medium text-error-600">{`${sell}%`}</Text>
      <View aria-hidden className="h-1.5 flex-1 flex-row gap-1 overflow-hidden">
        <View className="shrink rounded-s rounded-e-[1px] bg-error-500" style={share(sell)} />
        <View className="shrink rounded-s-[1px] rounded-e bg-success-500" style={share(buy)} />
      </View>
      <Text className="min-w-8 text-end text-xs font-medium text-success-600">{`${buy}%`}</Text>
    </View>
  );
}
