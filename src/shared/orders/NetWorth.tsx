import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { Card } from '@/components/widgets/Card';
import { TaggedAmount } from '@/components/widgets/TaggedAmount';
import { rounded, withSymbol } from '@/core/format/money';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import type { PageSource } from '@/core/trading/constants';
import { PnlValue } from '@/shared/trading/liveFigures';
import { useAppSelector } from '@/store/hooks';
import {
  selectAccountBalance,
  selectAccountCurrency,
  selectAccountEquity,
  selectIsAccountAwaited,
} from '@/store/slice/AccountSlice';

/** What the current account is worth, on top of its order lists. */
export function NetWorth({ pageSource }: { pageSource: PageSource }) {
  const { t } = useTranslation('order', { keyPrefix: 'netWorth' });
  const { navigate } = useAppNavigation();
  const currency = useAppSelector(selectAccountCurrency);
  const equity = useAppSelector(selectAccountEquity);
  const balance = useAppSelector(selectAccountBalance);
  const isAwaited = useAppSelector(selectIsAccountAwaited);
  return (
    <Card className="my-3 gap-3">
      <View className="flex-row items-center justify-between gap-3">
        <TaggedAmount
          amount={isAwaited ? '--' : withSymbol(rounded(equity), currency, currency)}
          tag={t('equity')}
        />
        <Pressable
          role="link"
          hitSlop={10}
          onPress={() => navigate('report')}
          className="max-w-[40%] shrink-0 flex-row items-center active:opacity-60"
        >
          <Text className="shrink text-end text-xs text-text-700">{t('tradeReport')}</Text>
          <Icon name="Arrow-Right" size={14} className="text-text-700 rtl:-scale-x-100" />
        </Pressable>
      </View>
      <View className="flex-row flex-wrap justify-between gap-x-3 gap-y-1">
        <Text className="text-xs text-text-700">
          {`${t('floatingPnL')} `}
          <PnlValue pageSource={pageSource} showColor />
        </Text>
        <Text className="text-xs text-text-700">{`${t('balance')} ${rounded(isAwaited ? undefined : balance)}`}</Text>
      </View>
    </Card>
  );
}
