import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { ProxyReportRow } from '@/core/api/ibReportsApi';
import { asSent } from '@/core/format/money';
import { isVerified } from '@/core/memberStatus';

import { formatProxyReportLevel } from './proxyReportParams';

/** Whether the member has proved who they are. */
export function IdentityState({ row }: { row: ProxyReportRow }) {
  const { t } = useTranslation('ibReport');
  const isDone = isVerified(row);
  return (
    <View className="shrink-0 items-end gap-1.5">
      <Text className="text-xs text-text-600">{t('proxyReport.status.kyc')}</Text>
      <StatusBadge
        look="plain"
        className="self-end"
        tone={isDone ? 'success' : 'warning'}
        text={t(isDone ? 'proxyReport.status.verified' : 'proxyReport.status.unverified')}
      />
    </View>
  );
}

interface ProxyCardProps {
  row: ProxyReportRow;
  onPress: () => void;
}

/** A member of the network, and what they have paid in and out. */
export function ProxyCard({ row, onPress }: ProxyCardProps) {
  const { t } = useTranslation('ibReport');
  const amounts = [
    [t('proxyReport.amounts.withdraw'), row.withdraw_amount, 'items-start'],
    [t('proxyReport.amounts.deposit'), row.deposit_amount, 'items-end'],
  ] as const;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      className="mb-3 gap-3 rounded-lg bg-background-0 p-4 active:opacity-70"
    >
      <View className="flex-row justify-between gap-3 border-b border-border-50 pb-3">
        <View className="min-w-0 shrink gap-1.5">
          <View className="flex-row items-center gap-1.5">
            <StatusBadge
              tone="primary"
              text={formatProxyReportLevel(row.level)}
              className="shrink-0"
            />
            <Text numberOfLines={1} className="shrink text-sm font-semibold text-text-900">
              {row.nickname || row.realname || '--'}
            </Text>
          </View>
          <Text className="text-xs text-text-600">{row.member_id}</Text>
        </View>
        <IdentityState row={row} />
      </View>
      <View className="flex-row justify-between gap-3">
        {amounts.map(([label, amount, side]) => (
          <View key={label} className={`min-w-0 shrink gap-1 ${side}`}>
            <Text className="text-xs text-text-600">{label}</Text>
            <Text className="text-sm font-semibold text-text-950">{asSent(amount)}</Text>
          </View>
        ))}
      </View>
    </Pressable>
  );
}
