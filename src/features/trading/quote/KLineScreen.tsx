import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { useCountryBusinessPermission } from '@/components/hooks/useCountryBusinessPermission';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { HiddenSystemBars } from '@/components/page/HiddenSystemBars';
import { Loading } from '@/components/widgets/Loading';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { PAGE_SOURCE } from '@/core/trading/constants';
import { covered } from '@/platform/covered';
import { OrderRoute } from '@/shared/orders/OrderRoute';
import { useOrderTabs } from '@/shared/orders/useOrderTabs';
import { TradeHeader } from '@/shared/trading/TradeHeader';
import { useAppSelector } from '@/store/hooks';
import { selectAccountLoginId } from '@/store/slice/AccountSlice';
import { selectTradeEnabled } from '@/store/slice/AppReviewConfigSlice';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { useTradedSymbol } from '../useTradedSymbol';

import { InfoRoute } from './InfoRoute';
import { MarketRoute } from './MarketRoute';
import { ModeButton } from './ModeButton';
import { TradeGuide } from './TradeGuide';
import { useFirstTradeGuide } from './useFirstTradeGuide';
import { useLandscape } from './useLandscape';

const SOURCE = PAGE_SOURCE.QUOTECHAT;
const TABS = ['market', 'info', 'order'] as const;

/** One symbol whole: its market, its contract, and the account's orders. */
export default function KLineScreen() {
  const { t } = useTranslation('trade', { keyPrefix: 'klineTab' });
  const { params } = useAppRoute('kline');
  const insets = useSafeAreaInsets();
  const subject = useTradedSymbol(params.symbolName, SOURCE);
  const { symbol = '', info, refresh } = subject;
  const { tradeAllowed, fetchCountryBusinessPermission } = useCountryBusinessPermission();
  const orders = useOrderTabs(SOURCE, {
    symbol,
    onRefresh() {
      refresh();
      void fetchCountryBusinessPermission();
    },
  });
  const tradeEnabled = useAppSelector(selectTradeEnabled);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const hasAccount = Number(useAppSelector(selectAccountLoginId)) !== 0 && isLoggedIn;
  const guide = useFirstTradeGuide();

  const [chosenTab, setChosenTab] = useState<(typeof TABS)[number]>('market');
  const tab = hasAccount ? chosenTab : 'market';
  const landscape = useLandscape();
  // The other pages have no way back to portrait.
  const isLandscape = landscape.isLandscape && tab === 'market';
  const digits = params.digits || subject.digits;

  function market() {
    if (!symbol || digits === undefined) {
      if (subject.isLoading) return <Loading />;
      return subject.hasFailed ? <LoadFailedView onRetry={refresh} /> : <NoDataView />;
    }
    return (
      <MarketRoute
        key={symbol}
        currentSymbol={symbol}
        info={info}
        digits={digits}
        tradeAllowed={tradeAllowed}
        isLandscape={isLandscape}
        guide={guide}
        description={params.description || info?.description}
        minutes={Number(params.klineDate?.[0]?.value)}
        onFullScreen={landscape.toggle}
      />
    );
  }

  return (
    <View
      className="flex-1 bg-background-0"
      style={{
        paddingTop: isLandscape ? 0 : insets.top,
        paddingBottom: insets.bottom,
      }}
    >
      {isLandscape ? (
        <HiddenSystemBars />
      ) : (
        <>
          <TradeHeader pageSource={SOURCE} />
          {tradeEnabled && !tradeAllowed && <TradeRegionWarning />}
          <ScrollableTabBar
            tabs={TABS.slice(0, hasAccount ? undefined : 1).map((key) => ({ key, title: t(key) }))}
            activeTab={TABS.indexOf(tab)}
            onTabChange={(index) => setChosenTab(TABS[index] ?? tab)}
            isShowComponent={false}
            tabWidth="snug"
            rightSlot={hasAccount && <ModeButton />}
          />
        </>
      )}
      <View className="flex-1">
        {/* It lies below the other pages: a chart that loses its size comes back scrolled. */}
        <View className="absolute inset-0" {...covered(tab !== 'market')}>
          {market()}
        </View>
        {tab === 'info' && <InfoRoute currentSymbol={symbol} />}
        {tab === 'order' && (
          <View className="flex-1 bg-background-50">
            <OrderRoute view={orders} tradeAllowed={tradeAllowed} />
          </View>
        )}
        {!isLandscape && <TradeGuide guide={guide} step={1} />}
      </View>
    </View>
  );
}
