import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { readAmount } from '@/core/format/amount';
import type { NumericValue } from '@/core/format/number';

import { figureText, isNothing, type FigureFormat } from '../figures';

interface RecentProps {
  today: NumericValue;
  yesterday: NumericValue;
  format?: FigureFormat;
  todayFormat?: FigureFormat;
}

/** What has come lately: green, with an arrow where it is more. */
export function Recent({ today, yesterday, format, todayFormat = format }: RecentProps) {
  const { t } = useTranslation('panelIb');
  const spans = [
    [t('today'), today, todayFormat],
    [t('yesterday'), yesterday, format],
  ] as const;
  return (
    <View className="gap-1.5">
      {spans.map(([label, value, format]) => (
        <View key={label} className="flex-row flex-wrap items-center gap-x-1.5">
          <Text className="text-xs text-text-600">{label}</Text>
          <Text className={cn('text-xs', isNothing(value) ? 'text-text-900' : 'text-success-500')}>
            {figureText(value, format)}
          </Text>
          {readAmount(value)?.gt(0) && (
            <Icon name="tp-arrow" size={12} className="text-success-500" />
          )}
        </View>
      ))}
    </View>
  );
}
