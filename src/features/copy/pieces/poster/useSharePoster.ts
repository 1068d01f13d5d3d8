import { useState } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import type { SignalShareData } from '@/core/api/followSignalsApi';
import { useAppSelector } from '@/store/hooks';
import { selectUserId } from '@/store/slice/AuthSlice';

import { periodOfLast, type PosterPeriod } from './periods';
import { generateShareUrl, type SharedProduct } from './shareLink';

export interface PosterSource extends SharedProduct {
  getFigures: (
    window: Pick<PosterPeriod, 'start_time' | 'end_time'>,
  ) => Promise<{ data: SignalShareData }>;
}

/** What a poster says, from its opening on. */
export function useSharePoster({ getFigures, ...product }: PosterSource) {
  const memberId = useAppSelector(selectUserId) ?? 0;
  const [period, setPeriod] = useState(() => periodOfLast(365));
  const {
    data: figures,
    status,
    reload,
  } = useLoaded([product.uuid, period], ([, { start_time, end_time }]) =>
    getFigures({ start_time, end_time }),
  );

  // The link is the same for all periods, and stays while the figures of another one load.
  const [lastBase, setLastBase] = useState<string>();
  const base = figures?.web_urls[0] ?? lastBase;
  if (base !== lastBase) setLastBase(base);

  return {
    memberId,
    period,
    choosePeriod: (days: number) => setPeriod(periodOfLast(days)),
    figures: figures ?? undefined,
    status,
    reload,
    link: base ? generateShareUrl(base, product, memberId) : undefined,
  };
}
