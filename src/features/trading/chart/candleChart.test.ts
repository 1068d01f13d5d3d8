import type { Candle } from '@/core/trading/chartPage';
import type { MarketQuote } from '@/core/trading/types';

import { createCandleChart, type CandleChartServices } from './candleChart';

const NOW = Date.UTC(2026, 2, 2, 10);
const MINUTE = 60_000;

const candlesUpTo = (end: number, count = 100, minutes = 1): Candle[] =>
  Array.from({ length: count }, (_, index) => ({
    open: 1,
    high: 1,
    low: 1,
    close: 1,
    volume: 1,
    timestamp: end - (count - index) * minutes * MINUTE,
  }));
const quote = (bidPrice: string, age = 0) =>
  ({ symbol: 'EURUSD', bidPrice, time: String(NOW / 1000 - age) }) as MarketQuote;

/** A chart whose requests are answered by hand, and whose page notes what it is told. */
function setUp() {
  jest.useFakeTimers({ now: NOW });
  const requests: {
    minutes: number;
    end: number;
    answer: (candles?: Candle[]) => Promise<void>;
  }[] = [];
  const page: { name: string; args: unknown[] }[] = [];
  const scripts: string[] = [];
  const events: string[] = [];
  const phases: string[] = [];
  const place = { account: 'Live 1' };
  let syncs = 0;
  const services: CandleChartServices = {
    load: (minutes, end) =>
      new Promise((resolve, reject) => {
        requests.push({
          minutes,
          end,
          answer: async (candles) => {
            if (candles) resolve(candles);
            else reject(new Error('lost'));
            await jest.advanceTimersByTimeAsync(0);
          },
        });
      }),
    runScript(script) {
      scripts.push(script);
      script.split(';').forEach((call) => {
        const [, name, args] = /^(\w+)\((.*)\)$/.exec(call) ?? [];
        if (name) page.push({ name, args: JSON.parse(`[${args}]`) });
      });
    },
    startSync: (reason) => {
      events.push(`still ${reason}`);
      return ++syncs;
    },
    markReady: () => {},
    finishSync: (_id, latest) => void events.push(`moves at ${latest?.bidPrice}`),
    cancelSync: () => void events.push('moves'),
    latestQuote: () => quote('1.5'),
    account: () => place.account,
    look: () => ({ digits: 5, isDark: false }),
    onPeriod: (minutes) => void events.push(`period ${minutes}`),
    onPhase: (phase) => void phases.push(phase),
  };
  const chart = createCandleChart(services, { minutes: 1, hasSubChart: true });
  const last = () => requests[requests.length - 1]!;
  const calls = () => page.splice(0).map(({ name }) => name);
  const confirm = (generation: number) =>
    chart.hear(JSON.stringify({ action: 'chart_data_applied', generation }));
  const askOlder = (timestamp: number, generation: number) =>
    chart.hear(JSON.stringify({ action: 'forward', data: { timestamp }, generation }));
  return { chart, requests, last, page, scripts, calls, events, phases, place, confirm, askOlder };
}

async function drawn() {
  const scene = setUp();
  scene.chart.pageLoaded();
  void scene.chart.reload();
  await scene.last().answer(candlesUpTo(NOW));
  scene.confirm(1);
  scene.calls();
  return scene;
}

afterEach(() => jest.useRealTimers());

it('keeps the first candles for the page, and draws them again when it has to load anew', async () => {
  const { chart, requests, last, page, calls } = setUp();
  void chart.reload();
  await last().answer(candlesUpTo(NOW, 2));
  expect(page).toEqual([]);
  chart.pageLoaded();
  expect(page[0]).toMatchObject({
    name: 'initKlineData',
    args: [{ indicator: 'MA', smallIndicator: 'VOL', digits: 5, applyGeneration: 1 }],
  });
  expect(requests).toHaveLength(1);
  chart.pageLost();
  chart.pageLoaded();
  expect(calls()).toEqual(['initKlineData', 'initKlineData']);
  // Those that came with the quotes are lost with the page.
  expect(requests).toHaveLength(2);
});

it('draws the period chosen last, in one piece with its quote', async () => {
  const { chart, requests, page, events } = await drawn();
  chart.choosePeriod(5);
  chart.choosePeriod(60);
  await requests[1]!.answer(candlesUpTo(NOW, 3, 5));
  expect(page).toEqual([]);
  await requests[2]!.answer(candlesUpTo(NOW, 3, 60));
  expect(page.map(({ name, args }) => [name, name === 'resetDatas' || args.at(-1)])).toEqual([
    ['setKlineApplyGeneration', 3],
    ['setKlinePeriodByMinutes', 60],
    ['resetDatas', true],
    ['queueRealtimeTick', 60],
  ]);
  expect(events.at(-1)).toBe('moves at 1.5');
});

it('goes on with the candles that it has when others cannot be had', async () => {
  const { chart, last, page, events } = await drawn();
  chart.choosePeriod(1440);
  await last().answer([]);
  expect(events).toEqual(['period 1440', 'still period', 'moves', 'period 1']);
  chart.takeQuote(quote('1.2'));
  jest.advanceTimersByTime(100);
  expect(page).toMatchObject(
    // The first has come while the prices stood still.
    ['1.5', '1.2'].map((bidPrice) => ({ name: 'addMoreData', args: [{ bidPrice }, 1] })),
  );
});

it('gives quotes that follow each other soon in one piece, and none to candles that came after them', async () => {
  const { chart, last, page, scripts, calls } = await drawn();
  scripts.length = 0;
  for (const price of ['1.1', '1.2', '1.3']) chart.takeQuote(quote(price));
  expect(page.splice(0)).toMatchObject([{ args: [{ bidPrice: '1.1' }, 1] }]);
  jest.advanceTimersByTime(100);
  expect(page.splice(0)).toMatchObject([
    { args: [{ bidPrice: '1.2' }, 1] },
    { args: [{ bidPrice: '1.3' }, 1] },
  ]);
  expect(scripts).toHaveLength(2);

  chart.takeQuote(quote('1.4'));
  void chart.reload();
  await last().answer(candlesUpTo(NOW));
  jest.advanceTimersByTime(1000);
  expect(calls()).not.toContain('addMoreData');
});

it('lets no reload keep the prices still for long', async () => {
  const { chart, last, calls, events } = await drawn();
  void chart.reload('foreground');
  jest.advanceTimersByTime(3000);
  expect(events).toEqual(['still foreground', 'moves']);
  await last().answer(candlesUpTo(NOW));
  expect(calls()).toContain('resetDatas');
});

it('waits a moment for a quote after a return to the app', async () => {
  const { chart, last, calls } = await drawn();
  void chart.reload('foreground');
  await last().answer(candlesUpTo(NOW));
  expect(calls()).toEqual([]);
  chart.takeQuote(quote('1.2'));
  expect(calls()).toContain('resetDatas');

  void chart.reload('foreground');
  await last().answer(candlesUpTo(NOW));
  jest.advanceTimersByTime(1499);
  expect(calls()).toEqual([]);
  jest.advanceTimersByTime(1);
  expect(calls()).toContain('resetDatas');
});

it.each([-300, 300])('draws what arrives while the phone is %d seconds late', async (late) => {
  const { chart, calls } = await drawn();
  chart.takeQuote(quote('1.2', -late));
  expect(calls()).toEqual(['addMoreData']);
});

it('says that other candles are on their way until they are drawn', async () => {
  const { chart, last, page, phases, place, confirm } = await drawn();
  const joins = () => page.splice(0).find(({ name }) => name === 'resetDatas')?.args[1];
  phases.length = 0;
  void chart.reload();
  await last().answer(candlesUpTo(NOW));
  confirm(2);
  expect([joins(), phases.splice(0)]).toEqual([true, ['ready']]);

  chart.choosePeriod(5);
  await last().answer(candlesUpTo(NOW, 100, 5));
  confirm(2);
  expect([joins(), phases.splice(0)]).toEqual([false, ['changing']]);
  confirm(3);
  expect(phases.splice(0)).toEqual(['ready']);

  place.account = 'Live 2';
  void chart.reload();
  await last().answer([]);
  expect(phases.splice(0)).toEqual(['loading', 'empty']);
  void chart.reload();
  await last().answer();
  expect(phases).toEqual(['loading', 'failed']);
});

it('asks for the candles before the oldest once, and for none before those that are gone', async () => {
  const { chart, requests, last, page, askOlder } = await drawn();
  const oldest = NOW - 100 * MINUTE;
  askOlder(oldest, 1);
  askOlder(oldest, 1);
  expect(requests).toHaveLength(2);
  expect(last()).toMatchObject({ minutes: 1, end: oldest / 1000 });
  await last().answer(candlesUpTo(oldest, 99));
  expect(page).toMatchObject([{ name: 'loadMoreData', args: [{ length: 99 }, false] }]);

  chart.choosePeriod(5);
  await last().answer(candlesUpTo(NOW, 10, 5));
  askOlder(oldest - 99 * MINUTE, 1);
  expect(requests).toHaveLength(3);
  askOlder(NOW - 50 * MINUTE, 2);
  expect(last()).toMatchObject({ minutes: 5, end: (NOW - 50 * MINUTE) / 1000 });
});
