import { Text, View } from 'react-native';

import type { Numeric } from '@/core/trading/types';

interface RatioBarProps {
  title: string;
  positive?: Numeric;
  negative?: Numeric;
}

/** Two counts against each other. */
export function RatioBar({ title, positive = 0, negative = 0 }: RatioBarProps) {
  const [won, lost] = [Math.abs(Number(positive)), Math.abs(Number(negative))];
  return (
    <View className="gap-1.5">
      <View className="flex-row justify-between gap-2">
        <Text className="shrink text-xs text-text-700">{title}</Text>
        <Text className="text-xs text-text-700">
          <Text className="text-success-600">{positive}</Text>/
          <Text className="text-red-500">{negative}</Text>
        </Text>
      </View>
      <View className="h-2 flex-row gap-1 overflow-hidden rounded-full bg-background-100">
        {won > 0 && <View className="bg-success-500" style={{ flex: won }} />}
        {lost > 0 && <View className="bg-error-500" style={{ flex: lost }} />}
      </View>
    </View>
  );
}
