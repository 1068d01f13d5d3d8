import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { SubtractPlus } from '@/components/forms/DecimalStepper';
import { asSent } from '@/core/format/money';
import type { PageSource } from '@/core/trading/constants';
import { formatAmount } from '@/core/trading/format';
import { lotDigits } from '@/core/trading/lots';
import { QuickButtons } from '@/shared/orders/PointButtons';
import { LotsText } from '@/shared/orders/UnitBox';
import { useAppSelector } from '@/store/hooks';
import { selectAccountMargin } from '@/store/slice/AccountSlice';

import { FreeMarginDisplay } from './FreeMarginDisplay';
import { addLots, isAllowedSize, quickLots, type LotLimits } from './lots';
import { TickSlide } from './TickSlide';

interface LotsNumberProps extends LotLimits {
  /** "" while none that are allowed are entered. */
  lotsValue: number | '';
  setLotsValue: (lots: number | '') => void;
  currency?: string;
  pageSource: PageSource;
}

/** The size of a new order, beside what the account can bear. */
export function LotsNumber(props: LotsNumberProps) {
  const { lotsValue, setLotsValue, currency = '-', pageSource, ...limits } = props;
  const { min, max, step } = limits;
  const { t } = useTranslation('trade');
  const margin = useAppSelector(selectAccountMargin);
  const digits = lotDigits(step);
  return (
    <View className="gap-1.5">
      <View className="flex-row gap-2">
        <View className="flex-1">
          <SubtractPlus
            aria-label={t('lots')}
            value={lotsValue}
            digits={digits}
            {...limits}
            hasError={!isAllowedSize(lotsValue, limits)}
            onChange={setLotsValue}
          />
        </View>
        <LotsText />
      </View>
      <QuickButtons
        hint={`${min} - ${max}${t('lotsNumber.lotsUnit')}`}
        current={formatAmount(lotsValue, digits)}
        values={quickLots(step)}
        textOf={(more) => `+${formatAmount(more, digits)}`}
        onPress={(more) => setLotsValue(addLots(lotsValue, more, limits))}
      />
      <TickSlide
        min_volume={min}
        max_volume={max}
        step_volume={step}
        value={lotsValue || Number(min)}
        onValueChange={setLotsValue}
      />
      <View className="flex-row justify-between gap-2">
        <Text className="text-xs text-text-500">{min}</Text>
        <Text className="text-xs text-text-500">{`${t('lotsNumber.maxOpenable')} ${max}`}</Text>
      </View>
      <View className="flex-row flex-wrap justify-between gap-x-2">
        <Text className="text-xs text-text-500">
          {`${t('lotsNumber.marginAvailable')}/${t('lotsNumber.marginUsed')}`}
        </Text>
        <Text className="text-xs text-text-900">
          <FreeMarginDisplay pageSource={pageSource} />
          {` / ${Number.isNaN(margin) ? '0.00' : asSent(margin)} ${currency}`}
        </Text>
      </View>
    </View>
  );
}
