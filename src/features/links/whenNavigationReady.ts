import { navigationRef } from '@/core/navigation/navigationRef';

const TRIES = 10;
const INTERVAL = 500;

/** Links may arrive before the first screen. Gives up when there is none after some seconds. */
export function whenNavigationReady(navigate: () => void, triesLeft = TRIES): void {
  if (navigationRef.getCurrentRoute()) navigate();
  else if (triesLeft > 1) {
    setTimeout(() => whenNavigationReady(navigate, triesLeft - 1), INTERVAL);
  }
}
