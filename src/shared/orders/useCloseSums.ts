import dayjs from 'dayjs';
import { Decimal } from 'decimal.js';
import { useState } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import { getCloseSumApi } from '@/core/api/tradeApi';
import { toNumber } from '@/core/format/amount';
import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';
import { useAppSelector } from '@/store/hooks';
import { selectAccountLoginId, selectAccountServerName } from '@/store/slice/AccountSlice';

/** Whole days of the phone's calendar. */
export interface SumRange {
  /** Milliseconds, the last one of its day in the end. */
  start: number;
  end: number;
  /** Without a name it is today. */
  label?: string;
}

const today = (): SumRange => ({
  start: dayjs().startOf('day').valueOf(),
  end: dayjs().endOf('day').valueOf(),
});

const seconds = (time: number): string => String(Math.floor(time / 1000));

type Keys = readonly [server: string, loginid: number, start: number, end: number, loads: number];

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
  /** The account and the load for which it was made. */
  occasion: string;
  asked: SumRange;
  refused?: SumRange;
  shown?: { range: SumRange; sums: Sums };
}

/**
 * What the closed orders of the current account have brought, at first today. The figures stay
 * until those of another range are there; when these cannot be had, the range is the old one again.
 */
export function useCloseSums({ loads, isWanted }: { loads: number; isWanted: boolean }) {
  const server = useAppSelector(selectAccountServerName);
  const loginid = useAppSelector(selectAccountLoginId);

  const occasion = JSON.stringify([server, loginid, loads]);
  const begin = (): Choice => ({ occasion, asked: today() });
  const [made, setChoice] = useState(begin);
  const choice = made.occasion === occasion ? made : begin();
  if (choice !== made) setChoice(choice);
  const { asked, refused, shown } = choice;

  const { data, status, reload } = useLoaded(
    isWanted && server && loginid ? [server, loginid, asked.start, asked.end, loads] : null,
    load,
  );
  if (data && data !== shown?.sums) {
    setChoice({ ...choice, shown: { range: asked, sums: data } });
  }

  function ask(range: SumRange): void {
    setChoice({ ...choice, asked: range, refused: undefined });
    if (range.start === asked.start && range.end === asked.end) reload();
  }
  return {
    range: refused ?? (status === 'failed' && shown ? shown.range : asked),
    sums: shown?.sums,
    isLoading: status === 'loading',
    choose(range: SumRange): void {
      if (range.start <= range.end) return ask(range);
      Toast.error(i18n.t('order:analyze.startTimeError'));
      setChoice({ ...choice, refused: range });
    },
    /** Asks again for what is shown. */
    refresh: () => ask(shown?.range ?? asked),
  };
}

export type CloseSums = ReturnType<typeof useCloseSums>;
