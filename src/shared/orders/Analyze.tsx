import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { TimeSelect } from '@/components/forms/TimeSelect';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { Card } from '@/components/widgets/Card';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { asSent } from '@/core/format/money';

import type { CloseSums } from './useCloseSums';

/** What the closed orders of some days have brought. */
export function Analyze({ range, sums, isLoading, choose }: CloseSums) {
  const { t } = useTranslation('order');
  const [isOpen, setIsOpen] = useState(false);
  const figure = (label: string, amount: number | string | undefined) => (
    <Text className="text-xs text-text-700">
      {`${label}: `}
      <Text className="text-text-900">{figuresInOrder(asSent(amount))}</Text>
    </Text>
  );
  return (
    <Card size="xxs" className="mb-3 gap-2">
      <View className="flex-row items-center justify-between gap-3">
        <Text className="text-sm font-semibold text-text-900">{t('analyze.statistics')}</Text>
        <Pressable
          role="button"
          hitSlop={10}
          onPress={() => setIsOpen(true)}
          className="shrink flex-row items-center gap-1 active:opacity-60"
        >
          <Text className="shrink text-xs text-text-700">{range.selectedQuickLabel}</Text>
          <Icon name="triangle" size={12} className="text-text-700" />
        </Pressable>
      </View>
      <View
        aria-busy={isLoading}
        className={cn(
          'flex-row flex-wrap justify-between gap-x-3 gap-y-1',
          isLoading && 'opacity-50',
        )}
      >
        <View className="gap-1">
          {figure(t('analyze.totalPnL'), sums?.total)}
          {figure(t('analyze.orderPnL'), sums?.profit)}
        </View>
        <View className="gap-1">
          {figure(t('analyze.interest'), sums?.interest)}
          {figure(t('analyze.commission'), sums?.commission)}
        </View>
      </View>
      <TimeSelect
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        startTime={range.startDateStamp}
        endTime={range.endDateStamp}
        onchange={(chosen) => {
          setIsOpen(false);
          choose(chosen);
        }}
      />
    </Card>
  );
}
