import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { RetryButton } from '@/components/forms/RetryButton';
import { Divider } from '@/components/ui/Divider';
import { Card } from '@/components/widgets/Card';
import type { RebateSummary } from '@/core/api/memberReferralApi';
import { readAmount } from '@/core/format/amount';
import { asSent } from '@/core/format/money';
import type { Numeric } from '@/core/trading/types';

interface CommissionTotalsProps {
  totals: RebateSummary | undefined;
  /** Given when the totals could not be loaded. */
  onRetry?: () => void;
}

export function CommissionTotals({ totals, onRetry }: CommissionTotalsProps) {
  const { t } = useTranslation('rakeBack');
  return (
    <Card size="sm" className="gap-4">
      <View className="items-center gap-1">
        <Text className="text-center text-sm text-text-600">{t('totalRebate')}</Text>
        <Text className="text-center text-3xl font-bold text-text-950">
          {amountText(totals?.total)}
        </Text>
      </View>
      <View className="flex-row gap-2">
        <PartialSum label={t('yesterdayRebate')} amount={totals?.dtotal} />
        <Divider orientation="vertical" />
        <PartialSum label={t('monthRebate')} amount={totals?.mtotal} />
      </View>
      {onRetry && <RetryButton onPress={onRetry} />}
    </Card>
  );
}

/** Nothing earned reads as a dash. */
const amountText = (amount: Numeric | undefined): string =>
  asSent(readAmount(amount)?.isZero() ? '' : amount);

const PartialSum = ({ label, amount }: { label: string; amount: Numeric | undefined }) => (
  <View className="flex-1 items-center justify-between gap-1">
    <Text className="text-center text-xs text-text-600">{label}</Text>
    <Text className="text-base font-semibold text-text-950">{amountText(amount)}</Text>
  </View>
);
