import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { useRoomFor } from '@/components/theme/screenSize';
import { cn } from '@/components/ui/cn';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { CommissionLog } from '@/core/api/ibReportsApi';
import { asSent } from '@/core/format/money';
import { orDash } from '@/core/format/orDash';

import { DashedLink } from '../DashedLink';

interface RebateCardProps {
  rebate: CommissionLog;
  /** Stands between the receiver and the amount. */
  middle: { label: string; value: string };
  onPress: () => void;
  /** Opens the trade, where it is known. */
  onTicketPress?: () => void;
  /** Leads to what the receiver has earned. */
  onReceiverPress?: () => void;
}

/** What one trade has earned somebody. */
export function RebateCard({
  rebate,
  middle,
  onPress,
  onTicketPress,
  onReceiverPress,
}: RebateCardProps) {
  const { t } = useTranslation('ibReport');
  const ticket = orDash`#${rebate.ticket}`;
  const size = useRoomFor(3) ? 'text-sm' : 'text-xs';
  return (
    <View className="mb-3 rounded-lg bg-background-0 p-4">
      {/* What can be pressed lies beside what opens the rebate, or nobody could tell them apart. */}
      <View className="flex-row items-start justify-between gap-3 border-b border-border-50 pb-3">
        <Pressable
          role="button"
          onPress={onPress}
          className="min-w-0 flex-1 gap-1.5 active:opacity-70"
        >
          {/* Long badges stand below the name on narrow phones. */}
          <View className="flex-row flex-wrap items-center gap-x-1.5 gap-y-1">
            <Text numberOfLines={1} className="shrink text-sm font-semibold text-text-900">
              {rebate.comm_nickname || '--'}
            </Text>
            <StatusBadge tone="primary" text={t('commissionDetails.user.commissionUser')} />
          </View>
          <Text className="text-xs text-text-600">
            {t('commissionDetails.user.email')} {rebate.email}
          </Text>
        </Pressable>
        {onTicketPress ? (
          <DashedLink text={ticket} onPress={onTicketPress} />
        ) : (
          <Text className="text-sm text-text-900">{ticket}</Text>
        )}
      </View>
      {/* The values stand in one line, however many their labels need. */}
      <View className="flex-row gap-1 pt-3">
        <View className="flex-1 items-start justify-between gap-1">
          <Text className="text-xs text-text-600">
            {t('commissionDetails.user.receiveUserName')}
          </Text>
          {onReceiverPress && rebate.nickname ? (
            <DashedLink text={rebate.nickname} onPress={onReceiverPress} className={size} />
          ) : (
            <Text className={cn('text-text-900', size)}>{rebate.nickname || '--'}</Text>
          )}
        </View>
        <Pressable
          onPress={onPress}
          role="button"
          className="flex-2 flex-row gap-1 active:opacity-70"
        >
          <View className="min-w-0 flex-1 items-center justify-between gap-1">
            <Text className="text-center text-xs text-text-600">{middle.label}</Text>
            <Text className={cn('text-center text-text-900', size)}>{middle.value}</Text>
          </View>
          <View className="min-w-0 flex-1 items-end justify-between gap-1">
            <Text className="text-end text-xs text-text-600">
              {t('commissionDetails.user.commissionAmount')}
            </Text>
            <Text className={cn('font-semibold text-text-950', size)}>{asSent(rebate.amount)}</Text>
          </View>
        </Pressable>
      </View>
    </View>
  );
}
