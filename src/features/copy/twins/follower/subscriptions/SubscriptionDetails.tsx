import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { InfoList } from '@/components/lists/InfoList';
import { Icon } from '@/components/theme/Icon';
import { AvatarImage } from '@/components/widgets/AvatarImage';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import type { CopySubscriptionRecord } from '@/core/api/followCopiesApi';
import { timestampToFullDateTime } from '@/core/format/date';
import { formatCurrency } from '@/core/format/number';
import { orDash } from '@/core/format/orDash';
import type { Numeric } from '@/core/trading/types';

import type { TwinProduct } from '../../product';
import { symbolNames } from '../../symbolNames';
import { type TwinText, useTwinText } from '../../texts';

import { getStatus } from './copyStatus';
import { CopySummary } from './CopySummary';

const PERIODS = {
  1: ['signal_fee', 'monthly'],
  3: ['signal_season_fee', 'quarterly'],
  6: ['signal_half_year_fee', 'halfYearly'],
  12: ['signal_year_fee', 'yearly'],
} as const;

interface SubscriptionDetailsProps {
  product: TwinProduct;
  copy: CopySubscriptionRecord;
  onOpenSignal: () => void;
  isCancelling: boolean;
  onCancel: () => void;
}

const timeText = (time?: Numeric): string => (Number(time) ? timestampToFullDateTime(time) : '--');

/** All that a copy was set to, and the way to end it. */
export function SubscriptionDetails({
  product,
  copy,
  onOpenSignal,
  isCancelling,
  onCancel,
}: SubscriptionDetailsProps) {
  const t = useTwinText(product, 'copies');
  const [isAsking, setAsking] = useState(false);
  const isSubscribed = Number(copy.fee_type) === 1;
  const symbols = symbolNames(copy.Symbols);
  const state = getStatus(copy.copy_status)?.state;

  return (
    <View className="gap-4">
      <View className="gap-2 rounded-lg bg-background-50 p-3">
        <Pressable
          role="button"
          onPress={onOpenSignal}
          className="flex-row items-center gap-2 active:opacity-70"
        >
          <AvatarImage uri={copy.signal_apply_image} width={24} height={24} />
          <Text numberOfLines={2} className="flex-1 text-sm font-semibold text-text-950">
            {copy.signal_name}
          </Text>
          <Icon name="Arrow-Right" size={14} className="text-text-500 rtl:-scale-x-100" />
        </Pressable>
        <CopySummary product={product} copy={copy} />
      </View>
      <InfoList
        data={[
          isSubscribed
            ? { title: t('subscription.subscriptionFee'), value: <Fees copy={copy} t={t} /> }
            : {
                title: t('subscription.profitShare'),
                value: (
                  <View className="shrink items-end gap-1">
                    <Text className="text-xs text-text-900">
                      {`${copy.signal_performace_fee ?? 0}%`}
                    </Text>
                    {product.copies.listsAllFees && <Fees copy={copy} t={t} />}
                  </View>
                ),
              },
          {
            title: t('subscription.amountTakeProfit'),
            value: `${formatCurrency(copy.TargetProfit)} USD`,
          },
          {
            title: t('subscription.amountStopLoss'),
            value: `${formatCurrency(copy.StopLoss)} USD`,
          },
          { title: t('subscription.subscriptionTime'), value: timeText(copy.ConfigTime) },
          ...(isSubscribed
            ? [{ title: t('subscription.expiryTime'), value: timeText(copy.ExpiredTime) }]
            : []),
        ]}
      />
      {(state === 'inProgress' || state === 'paused') && (
        <DebounceButton
          text={t('subscription.cancelCopy')}
          loading={isCancelling}
          onPress={() => setAsking(true)}
        />
      )}
      {symbols.length > 0 && (
        <View className="gap-2">
          <Text className="text-xs text-text-700">{t('subscription.copyVarieties')}</Text>
          {/* A list that scrolled by itself would not scroll back: the sheet takes that drag. */}
          <View className="flex-row flex-wrap gap-2">
            {symbols.map((symbol) => (
              <Text
                key={symbol}
                className="rounded border border-border-200 px-2 py-0.5 text-xs text-text-900"
              >
                {symbol}
              </Text>
            ))}
          </View>
        </View>
      )}
      <ActionsheetSuccess
        isOpen={isAsking}
        title={t('subscription.cancelCopyTitle')}
        label={t(
          product.copies.closesPositions(copy)
            ? 'subscription.cancelPerformaceFeeMessage'
            : 'subscription.cancelCopyMessage',
        )}
        leftButtonText={t('subscription.cancel')}
        rightButtonText={t('subscription.confirm')}
        onCancel={() => setAsking(false)}
        onConfirm={() => {
          setAsking(false);
          onCancel();
        }}
      />
    </View>
  );
}

interface FeesProps {
  copy: CopySubscriptionRecord;
  t: TwinText['copies'];
}

/** The periods that were paid for, in order. */
const Fees = ({ copy, t }: FeesProps) => (
  <View className="shrink items-end gap-1">
    {copy.length_log.map((months, index, all) => {
      const period = PERIODS[Number(months) as keyof typeof PERIODS];
      return (
        <Text key={index} className="text-end text-xs text-text-900">
          {all.length > 1 && `${index + 1}. `}
          {period && orDash`${copy[period[0]]} ${t(`subscription.${period[1]}`)}`}
        </Text>
      );
    })}
  </View>
);
