import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { useCountryBusinessPermission } from '@/components/hooks/useCountryBusinessPermission';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { Icon } from '@/components/theme/Icon';
import { Loading } from '@/components/widgets/Loading';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { PAGE_SOURCE } from '@/core/trading/constants';
import { TradeHeader } from '@/shared/trading/TradeHeader';
import { useTradingView } from '@/shared/trading/useTradingView';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectAccountLoginId, selectTradeMode, setTradeMode } from '@/store/slice/AccountSlice';
import { selectTradeEnabled } from '@/store/slice/AppReviewConfigSlice';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { useTradedSymbol } from '../useTradedSymbol';

import { HiddenSystemBars } from './HiddenSystemBars';
import { InfoRoute } from './InfoRoute';
import { MarketRoute } from './MarketRoute';
import { TradeGuide } from './TradeGuide';
import { TradingModel } from './TradingModel';
import { useFirstTradeGuide } from './useFirstTradeGuide';
import { useLandscape } from './useLandscape';

const SOURCE = PAGE_SOURCE.QUOTECHAT;

/** One symbol whole: its market, its contract, and the account's orders. */
export default function KLineScreen() {
  const { t } = useTranslation('trade');
  const { params } = useAppRoute('kline');
  const insets = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const { symbol = '', info, isLoading, refresh } = useTradedSymbol(params.symbolName);
  const { tradeAllowed, fetchCountryBusinessPermission } = useCountryBusinessPermission();
  useTradingView(SOURCE, {
    symbol,
    onRefresh() {
      refresh();
      void fetchCountryBusinessPermission();
    },
  });

  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const hasAccount = Number(useAppSelector(selectAccountLoginId)) !== 0 && isLoggedIn;
  const tradeEnabled = useAppSelector(selectTradeEnabled);
  const tradeMode = useAppSelector(selectTradeMode);
  const [isChoosingMode, setIsChoosingMode] = useState(false);
  const guide = useFirstTradeGuide();

  const [tab, setTab] = useState('market');
  const tabs = hasAccount ? (['market', 'info'] as const) : (['market'] as const);
  const activeTab = Math.max(
    0,
    tabs.findIndex((key) => key === tab),
  );
  const landscape = useLandscape();
  // The other pages have no way back to portrait.
  const isLandscape = landscape.isLandscape && activeTab === 0;

  const digits = params.digits || info?.digits;
  const page = (index: number) => (index === activeTab ? 'flex-1' : 'hidden');
  return (
    <View
      className="flex-1 bg-background-0"
      style={{
        paddingTop: isLandscape ? 0 : insets.top,
        paddingBottom: insets.bottom,
        paddingLeft: insets.left,
        paddingRight: insets.right,
      }}
    >
      {isLandscape && <HiddenSystemBars />}
      {!isLandscape && (
        <>
          <TradeHeader pageSource={SOURCE} />
          {tradeEnabled && !tradeAllowed && <TradeRegionWarning />}
          <ScrollableTabBar
            tabs={tabs.map((key) => ({ key, title: t(`klineTab.${key}`) }))}
            activeTab={activeTab}
            onTabChange={(index) => setTab(tabs[index] ?? tab)}
            isShowComponent={false}
            tabWidth="snug"
            rightSlot={
              hasAccount && (
                <Pressable
                  role="button"
                  aria-label={t('tradingMode.title')}
                  hitSlop={10}
                  onPress={() => setIsChoosingMode(true)}
                  className="px-3 active:opacity-60"
                >
                  <Icon name="setting" size={20} className="text-text-900" />
                </Pressable>
              )
            }
          />
        </>
      )}
      <View className="flex-1">
        <View className={page(0)}>
          {symbol && digits !== undefined ? (
            <MarketRoute
              key={symbol}
              currentSymbol={symbol}
              info={info}
              description={params.description || info?.description}
              digits={digits}
              minutes={Number(params.klineDate?.[0]?.value)}
              tradeAllowed={tradeAllowed}
              isLandscape={isLandscape}
              onFullScreen={landscape.toggle}
              guide={guide}
            />
          ) : isLoading ? (
            <Loading />
          ) : (
            <LoadFailedView onRetry={refresh} />
          )}
        </View>
        {hasAccount && (
          <View className={page(1)}>
            <InfoRoute currentSymbol={symbol} />
          </View>
        )}
        {!isLandscape && <TradeGuide guide={guide} step={1} />}
      </View>
      <TradingModel
        isOpen={isChoosingMode}
        onClose={() => setIsChoosingMode(false)}
        onSelect={(mode) => dispatch(setTradeMode(mode))}
        selectedMode={tradeMode}
      />
    </View>
  );
}
