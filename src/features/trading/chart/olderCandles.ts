import type { Candle } from '@/core/trading/chartPage';

export const CANDLES_PER_REQUEST = 100;

interface OlderCandlesServices {
  /** Gives the candles before a unix second. */
  load: (end: number) => Promise<Candle[]>;
  give: (candles: Candle[], hasMore: boolean) => void;
}

/** Fetches what lies before the candles on a chart, one request at a time and none twice. */
export function createOlderCandles({ load, give }: OlderCandlesServices) {
  let answered = new Set<number>();
  let asked: number | undefined;
  /** Replaced with the candles, so that replies for earlier ones are told apart. */
  let round = {};

  async function ask(timestamp: number): Promise<void> {
    const end = Math.floor(timestamp / 1000);
    if (asked !== undefined || answered.has(end)) return;
    const own = round;
    asked = end;
    // The page asks again when it is scrolled on.
    const candles = await load(end).catch(() => []);
    if (own !== round) return;
    asked = undefined;
    if (candles.length === 0) return;
    answered.add(end);
    give(candles, candles.length === CANDLES_PER_REQUEST);
  }

  return {
    ask: (timestamp: number): void => void ask(timestamp),
    /** Forgets all, since other candles take the place of the present ones. */
    reset(): void {
      answered = new Set();
      asked = undefined;
      round = {};
    },
  };
}
