import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { Card } from '@/components/widgets/Card';
import { CurrencyIcon } from '@/components/widgets/CurrencyIcon';
import type { EconomicCalendarEvent } from '@/core/api/contentApi';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { withCode } from '@/core/format/money';

const STARS = [1, 2, 3, 4, 5];

function Importance({ rank }: { rank: number }) {
  return (
    <View
      accessible
      role="img"
      aria-label={`${rank} / ${STARS.length}`}
      className="flex-row gap-0.5"
    >
      {STARS.map((star) => (
        <Icon
          key={star}
          name="star"
          size={12}
          className={cn(star <= rank ? 'text-warning-500' : 'text-background-200')}
        />
      ))}
    </View>
  );
}

interface CalendarEventItemProps {
  event: EconomicCalendarEvent;
}

export function CalendarEventItem({ event }: CalendarEventItemProps) {
  const { t } = useTranslation('platformActivity', { keyPrefix: 'financialCalendar' });
  const { country = '', currency = '', title, day } = event;
  const rank = Math.min(Math.max(Math.floor(Number(event.rank)) || 0, 0), STARS.length);
  const figures = [
    [t('previousValue'), event.prev],
    [t('forecast'), event.predictive_value],
    [t('actual'), event.pub_value],
  ];
  return (
    <Card size="sm" className="gap-2">
      <View className="flex-row items-center justify-between gap-3">
        <View className="shrink flex-row items-center gap-1.5">
          <CurrencyIcon currency={currency} size={16} hasCoins />
          <Text className="shrink text-xs text-text-600">{withCode(country ?? '', currency)}</Text>
        </View>
        <Importance rank={rank} />
      </View>
      <Text className="text-sm font-medium text-text-950">{title}</Text>
      <View className="overflow-hidden">
        {/* The line before each figure is cut off where a row begins. */}
        <View className="-ms-[13px] flex-row flex-wrap gap-x-3 gap-y-1">
          {figures.map(([label, figure]) => (
            <View key={label} className="border-s border-border-200 ps-3">
              <Text className="text-xs text-text-600">
                {`${label} `}
                <Text className="text-text-950">{figure && figuresInOrder(figure)}</Text>
              </Text>
            </View>
          ))}
        </View>
      </View>
      <Text className="text-xs text-text-600">{day}</Text>
    </Card>
  );
}
