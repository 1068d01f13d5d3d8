import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { RetryButton } from '@/components/forms/RetryButton';
import { NoDataView } from '@/components/lists/NoDataView';
import { useLoaded } from '@/components/lists/useLoaded';
import { cn } from '@/components/ui/cn';
import { Spinner } from '@/components/ui/Spinner';
import { Card } from '@/components/widgets/Card';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import { getCustomerInfo } from '@/core/api/memberReferralApi';
import type { Id } from '@/core/api/shapes';
import { formatDates, formatDateTimer } from '@/core/format/date';
import { checkStatus } from '@/core/format/kycStatus';
import { leftToRight } from '@/core/format/leftToRight';
import { asSent } from '@/core/format/money';
import { isVerified } from '@/core/memberStatus';

import { clientFigures, dayFigures, type DayEarnings } from './clientTexts';
import { NOTHING } from './figures';

interface ClientInfoMsgProps {
  id: Id;
  /** What the client has earned the member on one day; without it the card is about all days. */
  day?: DayEarnings;
}

/** Who a referred client is, and what they have earned the member. */
export function ClientInfoMsg({ id, day }: ClientInfoMsgProps) {
  const { t } = useTranslation('myClient');
  const {
    data: client,
    status,
    reload,
  } = useLoaded([id], ([sub_member_id]) => getCustomerInfo({ sub_member_id }));
  if (!client) {
    return (
      <Card className="h-32 justify-center">
        {status === 'failed' && <RetryButton onPress={reload} />}
        {status === 'idle' && <NoDataView width={90} height={60} />}
        {status === 'loading' && <Spinner size={36} />}
      </Card>
    );
  }

  const figures = day ? dayFigures(day, t) : clientFigures(client, t);
  return (
    <Card className="gap-3">
      <View className="flex-row items-start justify-between gap-3">
        <View className="shrink gap-2">
          <View className="flex-row flex-wrap items-center gap-x-2 gap-y-1">
            <View className="max-w-full flex-row gap-1">
              <Text numberOfLines={1} className="shrink text-sm font-semibold text-text-950">
                {client.nickname || NOTHING}
              </Text>
              {/* A text of its own: in the number's it would stand on the far side in Arabic. */}
              <Text className="text-sm font-semibold text-text-950">-</Text>
              <Text className="shrink-0 text-sm font-semibold text-text-950">{client.id}</Text>
            </View>
            <StatusBadge
              text={checkStatus(client.kyc_status, t)}
              tone={isVerified(client) ? 'success' : 'error'}
            />
          </View>
          <View className="flex-row flex-wrap items-center gap-2">
            {day ? (
              <Text className="text-xs text-text-600">
                {`${t('date')}：${leftToRight(formatDates(client.create_time))}`}
              </Text>
            ) : (
              <>
                <StatusBadge text={client.country} tone="muted" />
                {Number(client.level) > 0 && (
                  <StatusBadge text={`${client.level}${t('levelSuffix')}`} tone="muted" />
                )}
                <Text className="text-xs text-text-600">{formatDateTimer(client.create_time)}</Text>
              </>
            )}
          </View>
        </View>
        {!day && (
          <View className="items-end gap-1">
            <Text className="text-end text-xs text-text-600">{t('dailyCommission')}</Text>
            <Text className="text-base font-semibold text-text-950">
              {`$ ${asSent(client.sale_commission)}`}
            </Text>
          </View>
        )}
      </View>
      <View className="flex-row gap-2 border-t border-border-50 pt-3">
        {figures.map(({ title, value }, index) => {
          const isLast = index === figures.length - 1;
          return (
            <View key={title} className={cn('flex-1 justify-between gap-1', isLast && 'items-end')}>
              <Text className={cn('text-xs text-text-600', isLast && 'text-end')}>{title}</Text>
              <Text className={cn('text-sm text-text-900', isLast && 'text-end')}>{value}</Text>
            </View>
          );
        })}
      </View>
    </Card>
  );
}
