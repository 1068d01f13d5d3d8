import { useEffect, useRef, useState } from 'react';

import { useNetworkReturn } from '@/components/hooks/useNetworkReturn';
import { useColorMode } from '@/components/theme/ColorMode';
import { getKLineChartApi, type CandleRecord } from '@/core/api/tradeApi';
import { useAppActive } from '@/core/hooks/useAppActive';
import { useAppEvent } from '@/core/hooks/useAppEvent';
import { useLatest } from '@/core/hooks/useLatest';
import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
import type { Candle } from '@/core/trading/chartPage';
import type { PageSource } from '@/core/trading/constants';
import type { WebViewHandle } from '@/platform/WebView';
import { store } from '@/store';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';
import { selectCurrentScreen } from '@/store/slice/MarketDataSlice';
import { quoteFeed } from '@/store/trading/quoteFeed';
import { webSocketManager } from '@/store/trading/webSocketManager';

import { createCandleChart, type ChartPhase } from './candleChart';
import { CANDLES_PER_REQUEST } from './olderCandles';
import { createQuoteSync } from './quoteSync';
import { createReturns } from './returns';

const toCandle = ({ o, h, l, c, t, v }: CandleRecord): Candle => ({
  open: Number(o),
  high: Number(h),
  low: Number(l),
  close: Number(c),
  timestamp: Number(t) * 1000,
  volume: Number(v),
});

/** The account whose server names the prices; visitors have none. */
function priceOwner() {
  const account = selectDefaultAccount(store.getState());
  const loginid = Number(account?.loginid) || 0;
  return loginid ? { exchange_name: account?.server_name, loginid } : { loginid };
}

async function loadCandles(symbol: string, date: number, end: number): Promise<Candle[]> {
  const { data } = await getKLineChartApi({
    ...priceOwner(),
    symbol,
    date,
    end,
    start: 0,
    count: CANDLES_PER_REQUEST,
  });
  return data.map(toCandle);
}

interface CandleChartOptions {
  /** Another symbol needs another chart: give the component that calls this a key. */
  symbol: string;
  source: PageSource;
  digits: number;
  minutes: number;
  onPeriod: (minutes: number) => void;
  hasSubChart: boolean;
}

/** The chart of a symbol on a trading view, and what its web view needs. */
export function useCandleChart(options: CandleChartOptions) {
  const { symbol, source } = options;
  const isDark = useColorMode().colorMode === 'dark';
  const latestRef = useLatest({ ...options, isDark });
  const view = useRef<WebViewHandle>(null);
  const [phase, setPhase] = useState<ChartPhase>('loading');

  // eslint-disable-next-line react-hooks/refs -- read when something happens, not while rendering
  const [chart] = useState(() =>
    createCandleChart(
      {
        ...createQuoteSync(symbol, source),
        load: (minutes, end) => loadCandles(symbol, minutes, end),
        runScript: (script) => view.current?.runScript(script),
        account: () => JSON.stringify(priceOwner()),
        look: () => ({ digits: latestRef.current.digits, isDark: latestRef.current.isDark }),
        onPeriod: (minutes) => latestRef.current.onPeriod(minutes),
        onPhase: setPhase,
      },
      options,
    ),
  );
  useEffect(() => () => chart.close(), [chart]);
  useEffect(() => chart.redraw(), [chart, isDark]);

  const isInView = () => selectCurrentScreen(store.getState()) === source;
  useEffect(
    () =>
      quoteFeed.listen((quote) => {
        if (quote.symbol === symbol && isInView()) chart.takeQuote(quote);
      }),
    // eslint-disable-next-line react-hooks/exhaustive-deps -- it reads the store
    [chart, symbol, source],
  );

  const [returns] = useState(() =>
    createReturns({
      reload: async () => !isInView() || chart.reload('foreground'),
      isGatewayOpen: webSocketManager.isConnected,
    }),
  );
  usePageLifecycle(() => void chart.reload(), returns.stop);
  useAppActive(returns.onReturn);
  useNetworkReturn(returns.onReturn, { loadsOnFocus: true });
  useAppEvent('gateway:ready', returns.onGateway);
  useEffect(() => returns.stop, [returns]);

  return {
    chart,
    phase,
    webView: {
      ref: view,
      onRestart: chart.pageLost,
      onLoadStart: chart.pageLost,
      onLoadEnd: chart.pageLoaded,
      onMessage: chart.hear,
    },
  };
}
