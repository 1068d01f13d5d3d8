import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { BackButton } from '@/components/page/BackButton';
import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { NavigationService } from '@/core/navigation/NavigationService';
import type { PageSource } from '@/core/trading/constants';
import { formatAmount } from '@/core/trading/format';
import { useAppSelector } from '@/store/hooks';
import {
  selectAccountBalance,
  selectAccountCurrency,
  selectAccountLoginId,
  selectAccountReal,
} from '@/store/slice/AccountSlice';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { AccountChangeNotice } from './AccountChangeNotice';
import { PnlValue } from './liveFigures';

const FIGURE = 'text-[11px] leading-[13px] text-text-600';

/** The top of the trading screens: the way back, and the current account with its live profit. */
export function TradeHeader({ pageSource }: { pageSource: PageSource }) {
  const { t } = useTranslation('trade', { keyPrefix: 'tradeHeader' });
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const loginid = useAppSelector(selectAccountLoginId);
  const isLive = Number(useAppSelector(selectAccountReal)) === 1;
  const balance = useAppSelector(selectAccountBalance);
  const currency = useAppSelector(selectAccountCurrency);
  const hasAccount = isLoggedIn && Number(loginid) !== 0;
  const name = `${isLive ? 'Live' : 'Demo'} | ${loginid}`;
  return (
    <>
      <View className="min-h-11 flex-row items-center bg-background-0 px-3 py-1">
        <BackButton onPress={NavigationService.goBack} />
        {hasAccount ? (
          <View className="flex-1">
            <Text
              numberOfLines={1}
              maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
              className="max-w-[200px] text-sm leading-4.5 font-bold text-text-950"
            >
              {name}
            </Text>
            {/* The profit has a line of its own where both need more than one. */}
            <View className="flex-row flex-wrap gap-x-2">
              <Text maxFontSizeMultiplier={1} className={FIGURE}>
                {t('balance')}
                {figuresInOrder(`${formatAmount(balance, 2)} ${currency}`)}
              </Text>
              <Text maxFontSizeMultiplier={1} className={FIGURE}>
                {t('floatingPnl')}
                <PnlValue pageSource={pageSource} showColor />
                {` ${currency}`}
              </Text>
            </View>
          </View>
        ) : (
          <Text
            role="heading"
            numberOfLines={1}
            maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
            // As wide at its end as the arrow is at its start.
            className="flex-1 pe-11 text-center text-base font-semibold text-text-950"
          >
            {t('quoteDetails')}
          </Text>
        )}
      </View>
      {hasAccount && <AccountChangeNotice name={name} />}
    </>
  );
}
