import { useRef, useState } from 'react';

import type { AIOptimizeReviewDialogRef } from '@/components/forms/AIOptimizeReviewDialog';
import type { ContentReviewItem } from '@/components/forms/contentReview/ContentReviewItem';
import {
  checkContent,
  getCheckContentSubmitResult,
  type CheckedText,
  type CheckValue,
  type ReviewScene,
  type SubmitLimit,
} from '@/core/api/contentReviewApi';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { useUnMount } from '@/core/hooks/useUnMount';
import { tellRefusal } from '@/core/http/client';
import { getLogin } from '@/store/session';

/** The server's answer to too many submissions. Its data tells how long to wait. */
const LIMIT_REACHED = 10010;

interface Options {
  scene: ReviewScene;
  /** Takes the limit when the server refuses the review for it. */
  applySubmitRateLimit: (limit?: SubmitLimit | null) => void;
  /** Sends the screen's request with the dialog's texts, by key, laid over its own. */
  onAllPassed: (texts: Record<string, string>, result: 1 | 2) => unknown;
  /** Copies the dialog's texts into the screen's fields. */
  onValuesChange?: (texts: Record<string, string>) => void;
}

const keyOf = (item: ContentReviewItem, index: number) => item.key ?? String(index);

/**
 * Has the server review texts that others will read before the screen submits them. What it objects
 * to opens the dialog, whose submission goes on from there.
 */
export function useAIContentReview({
  scene,
  applySubmitRateLimit,
  onAllPassed,
  onValuesChange,
}: Options) {
  const [checking, setChecking, isCheckingNow] = useSyncedState(false);
  const [dialogItems, setDialogItems] = useState<ContentReviewItem[]>([]);
  const aiDialogRef = useRef<AIOptimizeReviewDialogRef>(null);
  const lastResult = useRef<1 | 2>(1);
  /** Whoever has left the screen submits nothing any more. */
  const hasGone = useRef(false);
  useUnMount(() => {
    hasGone.current = true;
  });

  const whileChecking = async (action: () => Promise<void>) => {
    // The second of two quick presses can come before the dialog has closed.
    if (isCheckingNow.current) return;
    setChecking(true);
    await action().finally(() => setChecking(false));
  };

  const requestReview = async (values: CheckValue[]): Promise<CheckedText[] | 'limited'> => {
    try {
      return (await checkContent({ scene, check_value: values })).data;
    } catch (failure) {
      const { code, data } = (failure ?? {}) as { code?: number; data?: SubmitLimit };
      if (code !== LIMIT_REACHED) throw failure;
      applySubmitRateLimit(data);
      return 'limited';
    }
  };

  /** True when the texts may be submitted. Otherwise the member has to wait or to answer the dialog. */
  const passReview = async (values: CheckValue[], items: readonly ContentReviewItem[]) => {
    const login = getLogin();
    const texts = await requestReview(values);
    // Whoever has signed in since did not write them.
    if (texts === 'limited' || hasGone.current || getLogin() !== login) return false;
    lastResult.current = getCheckContentSubmitResult(texts);

    const flagged = items
      .map((item, index) => {
        const key = keyOf(item, index);
        const result = texts.find((text) => text.key === key)?.result;
        const value = values[index]?.value ?? item.value;
        return {
          ...item,
          key,
          value,
          aiValue: result?.clean_text ?? value,
          found: result?.found ?? false,
          words: result?.words ?? [],
        };
      })
      .filter(({ found }) => found);
    if (flagged.length === 0) return true;
    setDialogItems(flagged);
    aiDialogRef.current?.open(flagged.map(({ aiValue }) => aiValue));
    return false;
  };

  const submitWithContentReview = (
    values: CheckValue[],
    items: readonly ContentReviewItem[],
    submit: (result: 1 | 2) => unknown,
  ) =>
    whileChecking(async () => {
      if (await passReview(values, items)) await submit(lastResult.current);
    });

  const handleAIDialogSubmit = (texts: readonly string[], isEdited: boolean) => {
    const values = dialogItems.map((item, index) => ({
      key: keyOf(item, index),
      value: texts[index] ?? '',
    }));
    const byKey = Object.fromEntries(values.map(({ key, value }) => [key, value]));
    return whileChecking(async () => {
      onValuesChange?.(byKey);
      if (isEdited && !(await passReview(values, dialogItems))) return;
      await onAllPassed(byKey, lastResult.current);
    }).catch(tellRefusal);
  };

  return { checking, dialogItems, aiDialogRef, submitWithContentReview, handleAIDialogSubmit };
}
