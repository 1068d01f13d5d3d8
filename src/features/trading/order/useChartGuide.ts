import { useEffect, useState } from 'react';

import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
import { storage } from '@/platform/storage';

const SHOWN_MS = 3000;

/** Shows a newcomer where the chart is, once. */
export function useChartGuide() {
  const [isShown, setIsShown] = useState(false);

  async function start(): Promise<void> {
    if ((await storage.getItem('isFirstShowKlineDilog')) !== 'true') return;
    await storage.setItem('guideCompleted', 'true');
    setIsShown(true);
  }
  // A store that cannot be read shows no guide.
  usePageLifecycle(() => void start().catch(() => {}));

  function close(): void {
    setIsShown(false);
    storage.setItem('isFirstShowKlineDilog', 'false').catch(() => {});
  }
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(close, SHOWN_MS);
    return () => clearTimeout(timer);
  }, [isShown]);
  return { isShown, close };
}
