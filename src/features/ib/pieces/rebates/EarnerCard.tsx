import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import type { CommissionReportRow } from '@/core/api/ibReportsApi';
import type { Numeric } from '@/core/trading/types';

interface EarnerProps {
  row: CommissionReportRow;
  /** What the amount is. */
  label: string;
  /** In dollars. */
  amount: Numeric;
}

/** A member, and what they have earned or brought. */
export function Earner({ row, label, amount }: EarnerProps) {
  const { t } = useTranslation('ibReport');
  return (
    <View className="gap-1.5">
      <View className="flex-row items-start justify-between gap-3">
        <Text className="min-w-0 shrink text-sm font-semibold text-text-900">
          {row.realname || '--'}
        </Text>
        <Text className="max-w-[60%] shrink-0 text-end text-xs text-text-600">{label}</Text>
      </View>
      <View className="flex-row items-start justify-between gap-3">
        <Text className="min-w-0 shrink text-xs text-text-600">
          {t('commissionDetails.user.email')} {row.email}
        </Text>
        <Text className="shrink-0 text-sm font-semibold text-text-950">{amount} USD</Text>
      </View>
    </View>
  );
}

/** The same as a row of a list. */
export const EarnerCard = ({ onPress, ...earner }: EarnerProps & { onPress: () => void }) => (
  <Pressable
    role="button"
    onPress={onPress}
    className="mb-3 rounded-lg bg-background-0 p-4 active:opacity-70"
  >
    <Earner {...earner} />
  </Pressable>
);
