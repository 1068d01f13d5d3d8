import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { SimpleLineChart } from '@/components/charts/SimpleLineChart';
import { Icon } from '@/components/theme/Icon';
import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { cn } from '@/components/ui/cn';
import { AvatarImage } from '@/components/widgets/AvatarImage';
import { ProfitRate } from '@/components/widgets/ProfitRate';
import type { Id } from '@/core/api/shapes';
import { formatDates } from '@/core/format/date';
import { signValue } from '@/core/format/number';
import { useDelayedRender } from '@/core/hooks/useDelayedRender';

import { FooterView, type FooterItem } from './FooterView';
import type { SignalSquareItem } from './SignalSquareItem';

/** Stands for a name or a fee that is missing. */
const MISSING = '_';

interface TradingInvestorItemProps {
  item: SignalSquareItem;
  /** Called by the row and by its button. */
  onPress: (uuid: Id) => void;
  /** What the button says; null leaves it out. */
  action?: string | null;
  actionDisabled?: boolean;
  /** Stands behind the name. */
  titleSlot?: ReactNode;
  /** In place of the publisher and the date. */
  subtitle?: ReactNode;
  /** In place of the return rate and its curve. */
  leftSlot?: ReactNode;
  footerItems?: readonly FooterItem[];
}

/** A product that can be copied, in a list. */
export function TradingInvestorItem({
  item,
  onPress,
  action,
  actionDisabled = false,
  titleSlot,
  subtitle,
  leftSlot,
  footerItems,
}: TradingInvestorItemProps) {
  const { t } = useTranslation('qelSignalSquare');
  const open = () => onPress(item.uuid);
  return (
    <View className="border-b border-border-50 bg-background-0">
      <Pressable role="button" onPress={open} className="gap-2 px-3 py-3 active:opacity-70">
        <View className={cn('flex-row items-center gap-2', action !== null && 'w-2/3')}>
          <AvatarImage uri={item.profile_photo} width={34} height={34} />
          <View className="shrink gap-1">
            <View className="flex-row flex-wrap items-center gap-1">
              <Text numberOfLines={1} className="shrink text-sm font-semibold text-text-950">
                {item.pamm_name || MISSING}
              </Text>
              {titleSlot}
            </View>
            {subtitle ?? <Publisher item={item} />}
          </View>
        </View>
        {leftSlot ?? <ReturnRate item={item} />}
        <FooterView
          items={
            footerItems ?? [
              { label: t('maxDrawdown'), value: signValue(item.max_drawdown) },
              {
                label: t('profitRatio'),
                value: item.performace_fee === undefined ? MISSING : `${item.performace_fee}%`,
              },
            ]
          }
        />
      </Pressable>
      {action !== null && (
        // Beside the row, not in it: screen readers can't tell a button within a button.
        <Pressable
          role="button"
          disabled={actionDisabled}
          onPress={open}
          hitSlop={8}
          className={cn(
            'absolute end-3 top-4 max-w-[32%] rounded-full px-3.5 py-1.5',
            actionDisabled ? 'bg-background-300' : 'bg-primary-950 active:opacity-80',
          )}
        >
          <Text
            numberOfLines={2}
            maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
            className="text-center text-xs text-text-0"
          >
            {action ?? t('purchase')}
          </Text>
        </Pressable>
      )}
    </View>
  );
}

const Publisher = ({ item: { avatar, nickname, created_at } }: { item: SignalSquareItem }) => (
  // The day stands below a long name.
  <View className="flex-row flex-wrap items-center gap-x-2 gap-y-1">
    <View className="shrink flex-row items-center gap-1">
      <AvatarImage uri={avatar} width={16} height={16} />
      <Text numberOfLines={2} className="shrink text-xs text-text-700">
        {nickname || MISSING}
      </Text>
    </View>
    <View className="flex-row items-center gap-1">
      <Icon name="calendar" size={12} className="text-text-700" />
      <Text className="text-xs text-text-700">{formatDates(created_at)}</Text>
    </View>
  </View>
);

const CURVE = { width: 96, height: 54 };

function ReturnRate({ item: { total_earning_rate, earning_days } }: { item: SignalSquareItem }) {
  const { t } = useTranslation('qelSignalSquare');
  // A list shows up before its many curves.
  const showsCurve = useDelayedRender();
  return (
    <View className="flex-row items-center justify-between gap-2">
      <View className="shrink gap-0.5">
        <Text className="text-xs text-text-500">{t('earningRate')}</Text>
        <ProfitRate
          value={total_earning_rate}
          baseColor="text-text-950"
          className="text-xl font-semibold"
        />
      </View>
      <View style={CURVE}>
        {showsCurve && (
          <SimpleLineChart
            {...CURVE}
            chartData={earning_days?.map(({ date = '', earning_rate }) => ({
              label: date,
              value: Number(earning_rate) || 0,
            }))}
          />
        )}
      </View>
    </View>
  );
}
