import { useRef, useState } from 'react';

import type { SubmitRateLimit } from '@/components/widgets/SubmitRateLimitHint';
import {
  getCheckContentLimit,
  type ReviewScene,
  type SubmitLimit,
} from '@/core/api/contentReviewApi';
import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
import type { RequestOptions } from '@/core/http/client';

const toWhole = (value: unknown): number => Math.max(0, Math.trunc(Number(value)) || 0);

/** Null when the member need not wait. */
export function normalizeToSubmitRate(limit?: SubmitLimit | null): SubmitRateLimit | null {
  const retrySeconds = toWhole(limit?.left_time);
  if (retrySeconds === 0) return null;
  return {
    retrySeconds,
    windowSeconds: toWhole(limit?.limit_window_time),
    maxSubmissions: toWhole(limit?.max_submissions) || 1,
  };
}

interface Options {
  scene: ReviewScene;
  /** Runs each time the screen comes into view, before the limit is asked for. */
  beforePageEnter?: () => void;
  getCheckContentLimitConfig?: RequestOptions;
}

/** How long the member must wait before the next submission, asked anew each time the screen comes into view. */
export function useCheckContentLimitOnPageLifecycle({
  scene,
  beforePageEnter,
  getCheckContentLimitConfig,
}: Options) {
  const [submitRateLimit, setSubmitRateLimit] = useState<SubmitRateLimit | null>(null);
  const fetchCancelledRef = useRef(false);

  const loadLimit = async () => {
    // Without an answer the server still decides when the texts arrive.
    const limit = await getCheckContentLimit(
      { scene },
      { showToast: false, ...getCheckContentLimitConfig },
    ).then(
      ({ data }) => (data.ai_switch === 1 ? data : null),
      () => null,
    );
    if (!fetchCancelledRef.current) setSubmitRateLimit(normalizeToSubmitRate(limit));
  };

  usePageLifecycle(
    () => {
      fetchCancelledRef.current = false;
      beforePageEnter?.();
      void loadLimit();
    },
    () => {
      fetchCancelledRef.current = true;
    },
  );

  return {
    submitRateLimit,
    setSubmitRateLimit,
    applySubmitRateLimit: (limit?: SubmitLimit | null) =>
      setSubmitRateLimit(normalizeToSubmitRate(limit)),
    fetchCancelledRef,
  };
}
