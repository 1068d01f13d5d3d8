import type { MtAccount } from '@/core/trading/types';
import { toSocketAccount } from '@/store/slice/accountRequests';
import { LONGEST_WAIT } from '@/store/trading/commands';
import { webSocketManager } from '@/store/trading/webSocketManager';

/** Gives what an order waits for, or nothing once the order would come too late. */
export type InTime = <T>(answer: Promise<T>) => Promise<T | undefined>;

/** Begins with a press: its order goes out while the member waits for it or not at all. */
export function startOrderWait() {
  const pressedAt = Date.now();
  // One that is opening counts: a renewed login may have replaced the last one just now.
  const hadSocket = webSocketManager.getConnectionState() < 2;
  const end = new Promise<undefined>((resolve) => {
    setTimeout(() => resolve(undefined), LONGEST_WAIT);
  });

  const inTime: InTime = async (answer) => {
    const found = await Promise.race([answer, end]);
    // Timers rest while the app does. A late refusal is one all the same.
    return found && Date.now() - pressedAt >= LONGEST_WAIT ? undefined : found;
  };

  return {
    inTime,
    /**
     * Whether the order can go out; nothing when that would be too late. The question before it may
     * have renewed the login, which takes another socket.
     */
    async reachGateway(account: MtAccount): Promise<true | undefined> {
      // The press has found no socket, and there is none yet: the order itself says what that means.
      if (!hadSocket && !webSocketManager.isConnected()) return true;
      const isServed = webSocketManager.whenServing(toSocketAccount(account));
      return inTime(
        isServed.then(
          () => true as const,
          () => undefined,
        ),
      );
    },
  };
}
