import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { ProfitRate } from '@/components/widgets/ProfitRate';
import type { SmartCopySubscription } from '@/core/api/smartCopyCopiesApi';
import { withCode } from '@/core/format/money';
import { formatCurrency } from '@/core/format/number';
import { orDash } from '@/core/format/orDash';
import type { Numeric } from '@/core/trading/types';

import { TradingInvestorItem } from '../../pieces/square/TradingInvestorItem';

import { changedAt } from './changedAt';

interface MyCopyCardProps {
  copy: SmartCopySubscription;
  onPress: () => void;
}

/** A copy in the member's list. */
export function MyCopyCard({ copy, onPress }: MyCopyCardProps) {
  const { t } = useTranslation('qelMyCopy');
  const { currency_symbol: currency = 'USD' } = copy;
  const money = (amount?: Numeric) => withCode(formatCurrency(amount ?? 0), currency);
  return (
    <TradingInvestorItem
      item={{
        uuid: copy.uuid,
        pamm_name: copy.strategy_name,
        profile_photo: copy.profile_photo,
      }}
      onPress={onPress}
      action={null}
      subtitle={<CopyNumber copy={copy} className="text-text-500" />}
      leftSlot={
        <View className="gap-0.5">
          <Text className="text-xl font-semibold text-text-950">{money(copy.balance)}</Text>
          <View className="flex-row gap-1">
            <ProfitRate
              value={copy.total_earned_fee}
              showPlusSign
              showPercentage={false}
              currency={currency}
              className="text-xs"
            />
            <Text className="text-xs text-text-500">/</Text>
            <ProfitRate value={copy.earned_rate} showPlusSign isFixed={false} className="text-xs" />
          </View>
        </View>
      }
      footerItems={[
        { label: t('investmentAmount'), value: money(copy.total_investment) },
        { label: t('profitAndLoss'), value: money(copy.total_profit) },
        { label: t('profit'), value: money(copy.total_performace_fee) },
      ]}
    />
  );
}

interface CopyNumberProps {
  copy: SmartCopySubscription;
  /** The colour. */
  className: string;
}

/** Tells copies of one signal apart. */
export const CopyNumber = ({ copy, className }: CopyNumberProps) => (
  <Text className={`text-xs ${className}`}>
    {[orDash`ID: ${copy.id}`, changedAt(copy)].filter(Boolean).join('  ')}
  </Text>
);
