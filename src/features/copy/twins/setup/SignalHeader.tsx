/*
 * Draws a card with the signal's name, provider nickname, copy counts and results. The name goes
 * through a translation hook that also decides whether the toggle button appears. The row with the
 * profit share is left out when the fee type is 1, given as a number or as text; a missing type
 * becomes NaN, which is not 1, so the row is shown.
 */
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { Divider } from '@/components/ui/Divider';
import { AvatarImage } from '@/components/widgets/AvatarImage';
import { Card } from '@/components/widgets/Card';
import { formatCurrency, signValue } from '@/core/format/number';
import type { CopySetupSignal } from '@/core/navigation/routeParams';

import { TranslationToggleButton } from '../../pieces/detail/TranslationToggleButton';
import { useSignalNameTranslation } from '../../pieces/detail/useSignalNameTranslation';
import { Figures } from '../../pieces/Figures';

/** The signal that is copied. */
export function SignalHeader({ signal }: { signal: CopySetupSignal }) {
  // Missing figures are replaced where they are drawn: the counts read "0 / 0", the total profit
  // "0.00" and the profit share "0.00%". The return rate and the followers' profit are formatted
  // from 0, so the card keeps its layout with a sparse signal.
  const { t } = useTranslation('originDetail', { keyPrefix: 'signalHeader.labels' });
  // A signal can carry its name in different fields, and the hook expects it as `strategy_name`.
  // The first one that isn't empty wins: with `signal_name` "" and `pamm_name` "Gold", the name is
  // "Gold". With `??` the empty text would win instead. The translated name is picked in the same
  // way from its two fields.
  const { displayName, canToggle, showOriginal, toggle } = useSignalNameTranslation(
    {
      strategy_name: signal.signal_name || signal.pamm_name || signal.name,
      name_trans: signal.name_trans || signal.signal_name_trans,
      ai_trans_switch: signal.ai_trans_switch,
    },
    { forceShowWhenNamed: true },
  );
  return (
    <Card className="gap-3">
      <View className="flex-row items-center gap-2">
        <AvatarImage uri={signal.apply_image} width={36} height={36} />
        <View className="min-w-0 flex-1 gap-1">
          <Text numberOfLines={1} className="text-sm font-semibold text-text-950">
            {displayName}
          </Text>
          <View className="flex-row items-center gap-1.5">
            <Text numberOfLines={1} className="shrink text-xs text-text-700">
              {signal.nickname || '-'}
            </Text>
            <Divider orientation="vertical" className="h-3" />
            <Icon name="qel-bjgd" size={12} className="text-text-700" />
            <Text className="text-xs text-text-700">
              {`${signal.copy_count_ing || 0} / ${signal.copy_count || 0}`}
            </Text>
          </View>
        </View>
        <View className="max-w-[45%] items-end gap-0.5">
          <Text className="text-end text-xs text-text-500">
            {t('totalPnL')}
            {signal.currency && `(${signal.currency})`}
          </Text>
          <Text className="text-end text-sm font-semibold text-text-950">
            {signal.signal_profit_amount || '0.00'}
          </Text>
        </View>
      </View>
      {canToggle && (
        <TranslationToggleButton
          showOriginal={showOriginal}
          onPress={toggle}
          containerClassName="self-start"
        />
      )}
      <Figures
        figures={[
          { label: t('returnRate'), value: `${formatCurrency(signal.earning_rate || 0)}%` },
          { label: t('followProfit'), value: formatCurrency(signal.follow_profit_amount || 0) },
          { label: t('maxDrawdown'), value: signValue(signal.max_drawdown) },
        ]}
      />
      {Number(signal.fee_type) !== 1 && (
        <Figures
          figures={[{ label: t('profitSharingRatio'), value: `${signal.profit_fee || '0.00'}%` }]}
        />
      )}
    </Card>
  );
}
