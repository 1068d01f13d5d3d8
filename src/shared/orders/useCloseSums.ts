import { Decimal } from 'decimal.js';
import { useState } from 'react';

import {
  describeRange,
  getToday,
  quickRange,
  type QuickKey,
  type TimeSelectResult,
} from '@/components/forms/timeRange';
import { useLoaded } from '@/components/lists/useLoaded';
import { useRenewal } from '@/components/lists/useRenewal';
import { getCloseSumApi } from '@/core/api/tradeApi';
import { toNumber } from '@/core/format/amount';
import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';
import { useAppSelector } from '@/store/hooks';
import { selectAccountLoginId, selectAccountServerName } from '@/store/slice/AccountSlice';

import type { HistoryOptions } from './closedOrders';

/** The days that a quick choice stands for by now. */
function daysOf(key: QuickKey): TimeSelectResult {
  const today = getToday();
  return describeRange(today, quickRange(today, key));
}

const seconds = (time: number): string => String(Math.floor(time / 1000));

type Keys = readonly [server: string, loginid: number, start: number, end: number, begun: number];

async function load([server, loginid, start, end]: Keys) {
  const { data } = await getCloseSumApi({
    server,
    loginid,
    start_time: seconds(start),
    end_time: seconds(end),
  });
  const [profit, interest, commission] = [
    data.profit_amount ?? 0,
    data.swaps_amount ?? 0,
    data.commission_amount ?? 0,
  ];
  const total = Decimal.sum(...[profit, interest, commission].map(toNumber)).toNumber();
  return { data: { total, profit, interest, commission } };
}

type Sums = Awaited<ReturnType<typeof load>>['data'];

interface Choice {
  /** The account and the opening for which it was made. */
  occasion: string;
  asked: TimeSelectResult;
  refused?: TimeSelectResult;
  shown?: { range: TimeSelectResult; sums: Sums };
}

/**
 * What the closed orders of the current account have brought, at first today. The figures stay
 * until those of another range are there; when these cannot be had, the range is the old one again.
 */
export function useCloseSums({ loads = 0, openings = 0, isWanted }: HistoryOptions) {
  const server = useAppSelector(selectAccountServerName);
  const loginid = useAppSelector(selectAccountLoginId);

  const occasion = JSON.stringify([server, loginid, openings]);
  const begin = (): Choice => ({ occasion, asked: daysOf('today') });
  const [made, setChoice] = useState(begin);
  const choice = made.occasion === occasion ? made : begin();
  if (choice !== made) setChoice(choice);
  const { asked, refused, shown } = choice;

  const { startDateStamp: start, endDateStamp: end } = asked;
  const { data, status, reload, ...loaded } = useLoaded(
    isWanted && server && loginid ? [server, loginid, start, end, openings] : null,
    load,
  );
  if (data && data !== shown?.sums) {
    setChoice({ ...choice, shown: { range: asked, sums: data } });
  }

  function ask(range: TimeSelectResult, again: () => unknown = reload): void {
    setChoice({ ...choice, asked: range, refused: undefined });
    if (range.startDateStamp === start && range.endDateStamp === end) void again();
  }
  /** Asks again for what is shown, which stays as it is until then. */
  function refresh(): void {
    // What the member has chosen just now is yet to be shown.
    if (status === 'loading') return reload();
    const range = shown?.range ?? asked;
    const now = range.selectedQuickKey ? daysOf(range.selectedQuickKey) : range;
    if (now.endDateStamp === range.endDateStamp) ask(now, loaded.refresh);
    // Since midnight the choice stands for other days, and nothing is known of them.
    else setChoice({ occasion, asked: now });
  }
  useRenewal(loads, occasion, refresh);
  return {
    range: refused ?? (status === 'failed' && shown ? shown.range : asked),
    sums: shown?.sums,
    isLoading: status === 'loading',
    choose(range: TimeSelectResult): void {
      if (range.startDateStamp <= range.endDateStamp) return ask(range);
      Toast.error(i18n.t('order:analyze.startTimeError'));
      setChoice({ ...choice, refused: range });
    },
    refresh,
  };
}

export type CloseSums = ReturnType<typeof useCloseSums>;
