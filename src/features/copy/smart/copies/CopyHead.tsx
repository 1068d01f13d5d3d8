import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { AvatarImage } from '@/components/widgets/AvatarImage';
import { ProfitRate } from '@/components/widgets/ProfitRate';
import type { SmartCopySubscription } from '@/core/api/smartCopyCopiesApi';
import { formatCurrency } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import { FigureRow } from '../../pieces/detail/FigureRow';

import { CopyNumber } from './MyCopyCard';

interface CopyHeadProps {
  copy: SmartCopySubscription;
  onOpenSignal: () => void;
}

/** What a copy has cost and brought, over the picture of its signal. */
export function CopyHead({ copy, onOpenSignal }: CopyHeadProps) {
  const { t } = useTranslation('qelMyCopy');
  const { currency_symbol: currency = 'USD' } = copy;
  const money = (amount?: Numeric) =>
    amount === undefined ? '-' : `${formatCurrency(amount)} ${currency}`;
  return (
    <View className="gap-3 px-3 pt-1 pb-4">
      <Pressable
        role="button"
        onPress={onOpenSignal}
        className="flex-row items-center gap-2 active:opacity-70"
      >
        <AvatarImage uri={copy.profile_photo} width={40} height={40} />
        <View className="shrink gap-1">
          <View className="flex-row items-center gap-1">
            <Text numberOfLines={1} className="shrink text-base text-text-label-white">
              {copy.strategy_name}
            </Text>
            <Icon name="Arrow-Right" size={14} className="text-text-label-white rtl:-scale-x-100" />
          </View>
          <CopyNumber copy={copy} className="text-text-label-white" />
        </View>
      </Pressable>
      <View className="gap-1.5">
        <FigureRow label={t('investmentAmount')} value={money(copy.total_investment)} />
        <FigureRow label={t('totalProfitAndLoss')} value={money(copy.total_profit)} />
        <FigureRow label={t('profit')} value={money(copy.total_performace_fee)} />
      </View>
      <View className="flex-row gap-3 rounded-lg bg-black/30 p-3">
        {[
          [t('copyProfit'), money(copy.total_earned_fee)] as const,
          [
            t('profitRate'),
            <ProfitRate
              key="rate"
              value={copy.earned_rate}
              showPlusSign
              isFixed={false}
              baseColor="text-text-label-white"
              className="text-sm font-semibold"
            />,
          ] as const,
          [t('equity'), money(copy.equity_c)] as const,
        ].map(([label, value]) => (
          <View key={label} className="flex-1 justify-between gap-0.5">
            <Text className="text-xs text-text-label-white">{label}</Text>
            {typeof value === 'string' ? (
              <Text className="text-sm font-semibold text-text-label-white">{value}</Text>
            ) : (
              value
            )}
          </View>
        ))}
      </View>
    </View>
  );
}
