import { useIsHere } from '@/components/hooks/useIsHere';
import { useSyncedState } from '@/core/hooks/useSyncedState';

import type { Delivery } from './handOver';

/** Lets the member take files along, one delivery after another. */
export function useDelivery() {
  const isHere = useIsHere();
  const [current, setCurrent, currentNow] = useSyncedState<symbol | undefined>(undefined);

  /** Does nothing while a file is on its way. */
  async function deliver(send: (delivery: Delivery) => Promise<unknown>): Promise<void> {
    if (currentNow.current) return;
    const own = Symbol();
    // The next one may have begun while the share sheet of this one was open.
    const end = () => setCurrent((running) => (running === own ? undefined : running));
    setCurrent(own);
    try {
      // A share sheet shall not come over another screen.
      await send({ isWanted: () => isHere.current, onShare: end });
    } finally {
      end();
    }
  }

  return { isDelivering: current !== undefined, deliver };
}
