import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { TURN, useNetworkReturn } from '@/components/hooks/useNetworkReturn';
import { useLatest } from '@/core/hooks/useLatest';
import { tellRefusal } from '@/core/http/client';
import { useAppSelector } from '@/store/hooks';
import { selectUserId } from '@/store/slice/AuthSlice';

interface LoadedOptions {
  /** Leaves the record on screen until the one of other keys has come. */
  keepsData?: boolean;
}

export interface Loaded<Data> {
  /**
   * What the server gave last for these keys, also while it is asked again, after that has failed, and
   * when nothing came.
   */
  data: Data | undefined;
  /** Whether the server has answered for these keys, if only that there is nothing. */
  isAnswered: boolean;
  /** "failed" is about the last request. */
  status: 'loading' | 'refreshing' | 'idle' | 'failed';
  /** Asks again, as other keys do. */
  reload: () => void;
  /** Asks again on behalf of a pulled list, which waits for the end. */
  refresh: () => Promise<void>;
}

/** What tells how a record stands. */
export type Standing = Pick<Loaded<unknown>, 'data' | 'isAnswered' | 'status'>;

/** Whether nothing is known, not even that there is nothing, and an answer is on its way. */
export const isAwaited = ({ data, isAnswered, status }: Standing): boolean =>
  data === undefined && (status === 'loading' || (status === 'refreshing' && !isAnswered));

/**
 * A single record from the server, such as `useLoaded([accountId], () => getReport(accountId))`. A
 * reply that other keys, another member or a newer request have overtaken is dropped. The keys are
 * plain data and name all that the request depends on; null instead of them loads nothing. What has
 * failed is asked for again when a lost network is back.
 */
export function useLoaded<Data, const Keys extends readonly unknown[]>(
  keys: Keys | null,
  load: (keys: Keys) => Promise<{ data: Data }>,
  { keepsData = false }: LoadedOptions = {},
): Loaded<NonNullable<Data>> {
  const memberId = useAppSelector(selectUserId);
  const source = JSON.stringify([memberId, keys]);
  const [reply, setReply] = useState<{ source: string; memberId: typeof memberId; data: Data }>();

  const [attempt, setAttempt] = useState<{ source: string; status: Loaded<Data>['status'] }>();
  const status = attempt?.source === source ? attempt.status : 'loading';
  if (attempt?.source !== source) setAttempt({ source, status });

  const latestRef = useLatest({ keys, load, memberId, source });
  /** The request whose reply counts, while it runs. */
  const runningRef = useRef<symbol>(undefined);

  async function request(): Promise<void> {
    const { keys, load, memberId, source } = latestRef.current;
    if (keys === null) return;
    const running = Symbol();
    runningRef.current = running;
    const settle = (status: 'idle' | 'failed') => {
      runningRef.current = undefined;
      setAttempt({ source, status });
    };
    try {
      const { data } = await load(keys);
      if (runningRef.current !== running) return;
      const isNothing = data === null || data === undefined;
      setReply((known) =>
        isNothing && known?.source === source ? known : { source, memberId, data },
      );
      settle('idle');
    } catch (failure) {
      if (runningRef.current !== running) return;
      tellRefusal(failure);
      settle('failed');
    }
  }

  const start = useEffectEvent(() => void request());
  useEffect(() => {
    start();
    return () => {
      runningRef.current = undefined;
    };
  }, [source]);

  function again(status: 'loading' | 'refreshing'): Promise<void> {
    setAttempt({ source: latestRef.current.source, status });
    return request();
  }

  useNetworkReturn(() => {
    if (keys !== null && status === 'failed') void again('loading');
  }, TURN.record);

  const isKept = keepsData && status !== 'failed' && reply?.memberId === memberId;
  const isShown = keys !== null && (reply?.source === source || isKept);
  return {
    data: isShown ? (reply?.data ?? undefined) : undefined,
    isAnswered: keys !== null && reply?.source === source,
    status: keys === null ? 'idle' : status,
    reload: () => void again('loading'),
    refresh: () => again('refreshing'),
  };
}
