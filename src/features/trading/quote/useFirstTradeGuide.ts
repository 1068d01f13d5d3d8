import { useEffect, useState } from 'react';

import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
import { storage } from '@/platform/storage';

const STEP_MS = 3000;

/** Shows a newcomer around the screen, once: two steps that go on by themselves. 0 is none. */
export function useFirstTradeGuide() {
  const [step, setStep] = useState<0 | 1 | 2>(0);

  async function start(): Promise<void> {
    if ((await storage.getItem('isFirstTradeLogin')) === null) return;
    await storage.removeItem('isFirstTradeLogin');
    await storage.setItem('guideCompleted', 'true');
    setStep(1);
  }
  // A store that cannot be read shows no guide.
  usePageLifecycle(() => void start().catch(() => {}));

  useEffect(() => {
    if (step === 0) return;
    const timer = setTimeout(() => setStep(step === 1 ? 2 : 0), STEP_MS);
    return () => clearTimeout(timer);
  }, [step]);

  return { step, show: setStep, close: () => setStep(0) };
}

export type FirstTradeGuide = ReturnType<typeof useFirstTradeGuide>;
