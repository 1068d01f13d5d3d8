// Belongs to the hooks for screens (`components/hooks`), of which none needs it at present.
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import { del, get, post, put, type ApiEnvelope, type RequestOptions } from '../http/client';

import { useLatest } from './useLatest';

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

interface UseRequestOptions<Result> {
  onSuccess?(result: Result): void;
  onError?(error: unknown): void;
  /** Sends the request when the screen shows, and again each time this turns true. */
  immediate?: boolean;
  /** Gives the whole envelope instead of its `data`, and the whole failure instead of its message. */
  fullResponse?: boolean;
  config?: RequestOptions;
}

interface RequestState<Result> {
  data: Result | null;
  loading: boolean;
  error: unknown;
}

interface UseRequestResult<Result> extends RequestState<Result> {
  /** Sends the given body or the hook's; given settings replace the hook's as a whole. */
  run: (body?: unknown, config?: RequestOptions) => Promise<Result>;
  reset: () => void;
}

const IDLE = { data: null, loading: false, error: null };

function send(method: Method, url: string, body: unknown, config?: RequestOptions) {
  if (method === 'GET') return get(url, body as object, config);
  if (method === 'DELETE') return del(url, config);
  return method === 'PUT' ? put(url, body, config) : post(url, body, config);
}

/**
 * A screen's handle on one request. A reply that a newer run, `reset` or the end of the screen has
 * overtaken settles its own promise and nothing else.
 */
export function useRequest<T = unknown>(
  url: string,
  params: unknown,
  method: Method | undefined,
  options: UseRequestOptions<ApiEnvelope<T>> & { fullResponse: true },
): UseRequestResult<ApiEnvelope<T>>;
export function useRequest<T = unknown>(
  url: string,
  params?: unknown,
  method?: Method,
  options?: UseRequestOptions<T>,
): UseRequestResult<T>;
export function useRequest(
  url: string,
  params?: unknown,
  method: Method = 'POST',
  options: UseRequestOptions<unknown> = {},
): UseRequestResult<unknown> {
  const [state, setState] = useState<RequestState<unknown>>(IDLE);
  const latestRef = useLatest({ url, params, method, options });
  const newestRun = useRef(0);

  const run = useCallback(
    async (body?: unknown, runConfig?: RequestOptions) => {
      const { url, params, method, options } = latestRef.current;
      const config = runConfig ?? options.config;
      const thisRun = ++newestRun.current;
      const isNewest = () => thisRun === newestRun.current;

      setState((state) => ({ ...state, loading: true, error: null }));
      try {
        const envelope = await send(method, url, body ?? params, config);
        const data = options.fullResponse ? envelope : envelope.data;
        if (isNewest()) {
          setState({ data, loading: false, error: null });
          latestRef.current.options.onSuccess?.(data);
        }
        return data;
      } catch (failure) {
        const wantsAll = config?.throwFullError ?? options.fullResponse;
        const error = wantsAll ? failure : (failure as { message?: string } | null)?.message;
        if (isNewest()) {
          setState((state) => ({ ...state, loading: false, error }));
          latestRef.current.options.onError?.(error);
        }
        throw error;
      }
    },
    [latestRef],
  );

  const reset = useCallback(() => {
    newestRun.current += 1;
    setState(IDLE);
  }, []);

  const { immediate = false } = options;
  // A failure stands in the state.
  const start = useEffectEvent(() => void run().catch(() => {}));
  useEffect(() => {
    // eslint-disable-next-line react-hooks/set-state-in-effect -- the state tells of the request
    if (immediate) start();
  }, [immediate]);

  useEffect(
    () => () => {
      newestRun.current += 1;
    },
    [],
  );

  return { ...state, run, reset };
}
