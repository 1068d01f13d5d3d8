import {
  MAIN_INDICATORS,
  SUB_INDICATORS,
  type Candle,
  type ChartPage,
  type ChartPageMessage,
  type KlineInitPayload,
  type MainIndicator,
  type SubIndicator,
} from '@/core/trading/chartPage';
import type { KlineQuoteSync, MarketQuote } from '@/core/trading/types';

import { createOlderCandles } from './olderCandles';
import { createQuoteBundles } from './quoteBundles';

/** How long candles wait for a quote that is newer than the return to the app. */
const QUOTE_PATIENCE = 1500;
/** How long a reload may keep the prices of the screen still. */
const LONGEST_STANDSTILL = 3000;

/** What a chart needs from the screen around it. */
export interface CandleChartServices {
  /** Gives candles, the newest ones for an `end` of 0, else those before that unix second. */
  load: (minutes: number, end: number) => Promise<Candle[]>;
  runScript: (script: string) => void;
  /** Keeps the prices beside the chart still until its candles are drawn; gives the number of that. */
  startSync: (reason: KlineQuoteSync['reason'], minutes: number) => number;
  markReady: (syncId: number) => void;
  finishSync: (syncId: number, quote?: MarketQuote) => void;
  cancelSync: (syncId: number) => void;
  latestQuote: () => MarketQuote | undefined;
  /** Names the account whose prices are loaded. */
  account: () => string;
  /** What the first drawing looks like, besides candles and indicators. */
  look: () => Pick<KlineInitPayload, 'digits' | 'isDark'>;
  /** The period that is chosen; after a failure again that of the candles shown. */
  onPeriod: (minutes: number) => void;
  onPhase: (phase: ChartPhase) => void;
}

/**
 * Whether the chart waits for its first candles, for those of another period in place of the ones it
 * shows, shows what was chosen, has nothing to show, or could not get any.
 */
export type ChartPhase = 'loading' | 'changing' | 'ready' | 'empty' | 'failed';

interface CandleChartOptions {
  minutes: number;
  /** Without a sub chart there are no indicators to choose either. */
  hasSubChart: boolean;
}

interface Drawing {
  candles: Candle[];
  minutes: number;
  account: string;
  generation: number;
}

type Call = {
  [Name in keyof ChartPage]: [name: Name, ...args: Parameters<ChartPage[Name]>];
}[keyof ChartPage];

const script = (...calls: Call[]): string =>
  calls
    .map(([name, ...args]) => `${name}(${args.map((arg) => JSON.stringify(arg)).join()});`)
    .join('');

function readMessage(text: string): ChartPageMessage | undefined {
  try {
    return JSON.parse(text) ?? undefined;
  } catch {
    return undefined;
  }
}

/** Keeps the chart page of one symbol supplied with candles and quotes. */
export function createCandleChart(
  services: CandleChartServices,
  { minutes: firstMinutes, hasSubChart }: CandleChartOptions,
) {
  /** The chosen period. */
  let minutes = firstMinutes;
  /** Counts the loads; what belongs to an earlier one is dropped. */
  let generation = 0;
  let isLoading = false;
  /** Candles that wait for a quote of the same moment. */
  let staged: Drawing | undefined;
  /** What the page has been given last. */
  let shown: Drawing | undefined;
  let isPageReady = false;
  /** The page knows how to draw, since it was given more than bare candles. */
  let isInitialised = false;
  /** The standstill of the prices beside the chart. */
  let syncId: number | undefined;
  /** Whether a quote has come since the load began. */
  let hasFreshQuote = false;
  let timers: ReturnType<typeof setTimeout>[] = [];
  let main: MainIndicator = MAIN_INDICATORS[0];
  let sub: SubIndicator = SUB_INDICATORS[0];

  const older = createOlderCandles({
    load: (end) => services.load(shown?.minutes ?? minutes, end),
    give: (candles, hasMore) => services.runScript(script(['loadMoreData', candles, hasMore])),
  });
  const quotes = createQuoteBundles((bundle) => {
    if (!shown || !isPageReady) return;
    const { minutes } = shown;
    services.runScript(script(...bundle.map((quote): Call => ['addMoreData', quote, minutes])));
  });

  const isShown = (minutes: number, account: string): boolean =>
    shown?.minutes === minutes && shown.account === account;

  function stopTimers(): void {
    timers.forEach(clearTimeout);
    timers = [];
  }

  /** Draws with the present colours and indicators. */
  function redraw(): void {
    const wasDrawn = isInitialised;
    isInitialised = false;
    if (!shown) return;
    draw(shown);
    // The page alone knew the candles that quotes have made since.
    if (wasDrawn && !isLoading) void load();
  }

  function endSync(end: (id: number) => void): void {
    stopTimers();
    if (syncId !== undefined) end(syncId);
    syncId = undefined;
  }

  /** Gives the page all candles, together with what it needs to draw them. */
  function draw(drawing: Drawing): void {
    const isSame = isShown(drawing.minutes, drawing.account);
    shown = drawing;
    older.reset();
    quotes.reset();
    if (!isPageReady) return;
    const { candles, generation, minutes } = drawing;
    const quote = services.latestQuote();
    if (isInitialised) {
      services.runScript(
        script(
          ['setKlineApplyGeneration', generation],
          ['setKlinePeriodByMinutes', minutes],
          ['resetDatas', candles, isSame],
          ...(quote ? [['queueRealtimeTick', quote, minutes] satisfies Call] : []),
        ),
      );
      return;
    }
    isInitialised = true;
    const payload = {
      ...services.look(),
      data: candles,
      indicator: main,
      applyGeneration: generation,
      periodMinutes: minutes,
    };
    services.runScript(
      hasSubChart
        ? script(['initKlineData', { ...payload, smallIndicator: sub }])
        : script(['initSimpleKlineData', payload]),
    );
  }

  function drawStaged(): void {
    if (!staged) return;
    const drawing = staged;
    staged = undefined;
    draw(drawing);
    endSync((id) => services.finishSync(id, services.latestQuote()));
  }

  /** Ends a standstill without new candles: those shown follow the prices again. */
  function goOn(): void {
    endSync(services.cancelSync);
    const quote = services.latestQuote();
    if (quote) quotes.add(quote);
  }

  /** False when no candles could be had. */
  async function load(reason?: KlineQuoteSync['reason']): Promise<boolean> {
    const own = ++generation;
    const wanted = minutes;
    const account = services.account();
    endSync(services.cancelSync);
    staged = undefined;
    isLoading = true;
    hasFreshQuote = false;
    if (shown?.account !== account) services.onPhase('loading');
    else if (shown.minutes !== wanted) services.onPhase('changing');
    if (reason) {
      syncId = services.startSync(reason, wanted);
      timers.push(
        setTimeout(() => {
          if (staged) drawStaged();
          else goOn();
        }, LONGEST_STANDSTILL),
      );
    }

    // The request layer has told of a failure.
    const candles = await services.load(wanted, 0).catch(() => undefined);
    if (own !== generation) return true;
    isLoading = false;
    if (!candles?.length) {
      goOn();
      services.onPhase(shown?.account === account ? 'ready' : candles ? 'empty' : 'failed');
      if (shown && shown.minutes !== minutes) {
        minutes = shown.minutes;
        services.onPeriod(minutes);
      }
      return false;
    }
    staged = { candles, minutes: wanted, account, generation: own };
    if (syncId !== undefined) services.markReady(syncId);
    // Without a standstill it is too late for the prices to wait any longer.
    if (syncId === undefined || reason === 'period' || hasFreshQuote) drawStaged();
    else timers.push(setTimeout(drawStaged, QUOTE_PATIENCE));
    return true;
  }

  return {
    /** Loads the newest candles, with a reason while the prices beside the chart stand still. */
    reload: (reason?: KlineQuoteSync['reason']): Promise<boolean> => load(shown && reason),
    choosePeriod(next: number): void {
      minutes = next;
      services.onPeriod(next);
      void load('period');
    },
    chooseMain(next: MainIndicator): void {
      services.runScript(script(['deleteMainIndicator', main], ['switchIndicator', next]));
      main = next;
    },
    chooseSub(next: SubIndicator): void {
      services.runScript(script(['switchSmallIndicator', next]));
      sub = next;
    },
    redraw,
    resize: () => services.runScript(script(['resizeChart'])),
    /** The page has loaded, for the first time or again. */
    pageLoaded(): void {
      isPageReady = true;
      redraw();
    },
    pageLost(): void {
      isPageReady = false;
      if (shown) services.onPhase('loading');
    },
    /** Takes each quote of the symbol as it comes. */
    takeQuote(quote: MarketQuote): void {
      hasFreshQuote = true;
      if (staged) drawStaged();
      else if (syncId === undefined) quotes.add(quote);
    },
    hear(text: string): void {
      const message = readMessage(text);
      if (message?.action === 'forward') {
        // The page asks again once it has drawn the candles that are on their way.
        if (message.generation === shown?.generation) older.ask(message.data.timestamp);
      } else if (message?.action === 'chart_data_applied') {
        const isLatest = message.generation === shown?.generation;
        if (isLatest && isShown(minutes, services.account())) services.onPhase('ready');
      } else if (message?.action === 'chart_ready' && syncId === undefined) {
        const quote = services.latestQuote();
        const newest = readMessage(message.lastData) as unknown as Candle | undefined;
        if (quote && newest && Number(quote.time) * 1000 > newest.timestamp) quotes.add(quote);
      }
    },
    /** Ends whatever is still awaited. */
    close(): void {
      generation += 1;
      endSync(services.cancelSync);
      older.reset();
      quotes.reset();
    },
  };
}
