import checkNetwork from '@/core/checkNetwork';
import { APP_EVENTS, appEvents } from '@/core/events';
import { watchNetwork } from '@/platform/network';

/** A connection that has just come back may go again at once. */
const SETTLING_TIME = 1500;

/** Tells the user of a lost connection, and the screens when it is back. Returns the way to end it. */
export function watchConnectivity(): () => void {
  let wasOffline = false;
  let notice: ReturnType<typeof setTimeout> | undefined;

  const end = watchNetwork(({ isConnected, isInternetReachable }) => {
    if (isConnected === false || isInternetReachable === false) {
      wasOffline = true;
      clearTimeout(notice);
      void checkNetwork();
    } else if (isConnected && isInternetReachable && wasOffline) {
      wasOffline = false;
      notice = setTimeout(() => appEvents.emit(APP_EVENTS.NETWORK_RECONNECTED), SETTLING_TIME);
    }
  });
  return () => {
    end();
    clearTimeout(notice);
  };
}
