import { getNetworkState } from '@/platform/network';

import { getToastMessages } from './texts';
import { Toast } from './toast';

const QUIET_TIME = 10_000;

let isQuiet = false;

/** Tells the user of a lost connection, at most once per quiet time. False when it did. */
export default async function checkNetwork(): Promise<boolean> {
  if (isQuiet) return true;
  const { isConnected } = await getNetworkState();
  // Another check may have told the user meanwhile.
  if (isConnected || isQuiet) return true;
  isQuiet = true;
  setTimeout(() => {
    isQuiet = false;
  }, QUIET_TIME);
  Toast.error(getToastMessages().NETWORK_ERROR);
  return false;
}
