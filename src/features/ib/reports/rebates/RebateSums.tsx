import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { Card } from '@/components/widgets/Card';
import { asSent } from '@/core/format/money';
import type { Numeric } from '@/core/trading/types';

interface RebateSumsProps {
  /** Of all that was found. */
  sums: Record<'amount' | 'volume' | 'count', Numeric> | undefined;
}

export function RebateSums({ sums }: RebateSumsProps) {
  const { t } = useTranslation('ibReport');
  const figures = [
    [t('commissionDetails.stats.tradeLots'), asSent(sums && (sums.volume || 0))],
    [t('commissionDetails.stats.totalCount'), sums ? sums.count || 0 : '-'],
  ] as const;
  return (
    <View className="mb-3 gap-3">
      <View className="flex-row items-center gap-1.5">
        <Icon name="kyc_none" size={16} className="text-text-500" />
        <Text className="shrink text-xs text-text-600">
          {t('commissionDetails.stats.settledOnly')}
        </Text>
      </View>
      <Card size="sm" className="gap-3">
        <View className="gap-1">
          <Text className="text-xs text-text-600">
            {t('commissionDetails.stats.totalCommission')}
          </Text>
          <Text className="text-lg font-semibold text-success-500">
            {asSent(sums && (sums.amount || 0))}
          </Text>
        </View>
        <View className="flex-row gap-3">
          {figures.map(([label, value]) => (
            <View key={label} className="min-w-0 flex-1 gap-1">
              <Text className="text-xs text-text-600">{label}</Text>
              <Text className="text-sm font-medium text-text-900">{value}</Text>
            </View>
          ))}
        </View>
      </Card>
    </View>
  );
}
