import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Card } from '@/components/widgets/Card';
import type { Numeric } from '@/core/trading/types';

import type { FundKind } from './fundKinds';

interface FundTotalsProps {
  kind: FundKind;
  /** The sums of all that was found. */
  total: Numeric | undefined;
  /** Of bonuses: the deposits that earned them. */
  deposits: Numeric | undefined;
}

export function FundTotals({ kind, total, deposits }: FundTotalsProps) {
  const { t } = useTranslation('ibFunds');
  const lines = {
    depositDetails: [[t('totalAmount.deposit'), total]],
    withdrawaDetails: [[t('totalAmount.withdraw'), total]],
    giftDetails: [
      [t('totalAmount.deposit'), deposits],
      [t('totalAmount.gift'), total],
    ],
  } as const;
  const tone = kind.key === 'withdrawaDetails' ? 'text-error-500' : 'text-success-500';
  return (
    <Card size="sm" className="mb-3 gap-2">
      {lines[kind.key].map(([label, amount]) => (
        <View key={label} className="flex-row flex-wrap items-center justify-between gap-x-3">
          <Text className="text-sm text-text-700">{label}</Text>
          <Text className={`text-base font-semibold ${tone}`}>
            {amount || '0.00'} {t('units.currency')}
          </Text>
        </View>
      ))}
    </Card>
  );
}
