import axios from 'axios';

import { ENV_CONFIG, getBaseURL, isProdAppEnv } from '@/core/environment';
import { updateBaseURL } from '@/core/http/client';
import { findInternetAt, watchNetwork } from '@/platform/network';
import { store } from '@/store';
import { findBestDomain, setBestDomain } from '@/store/slice/DomainSlice';

// iPhones sold in mainland China let an app use the network once their owner has allowed it. They ask at
// its first request, which fails.

const LONGEST_CALL = 3000;

/** Has an iPhone ask for that permission if it has not yet. Whether the server answers does not matter. */
export const callServer = (): Promise<unknown> =>
  axios.get(getBaseURL(), { timeout: LONGEST_CALL }).catch(() => {});

async function findBestHost(): Promise<string | undefined> {
  const choice = await store.dispatch(findBestDomain());
  return findBestDomain.fulfilled.match(choice) ? choice.payload.bestDomain : undefined;
}

/** Without a chosen host the fixed one serves. */
function serveFrom(host: string | undefined): void {
  updateBaseURL(host);
  findInternetAt(getBaseURL(host));
}

/** Searches at each news of a network until a host is found. */
function findHostOnceOnline(): void {
  const end = watchNetwork(async ({ isConnected, isInternetReachable }) => {
    if (!isConnected || isInternetReachable === false) return;
    const host = await findBestHost();
    if (!host) return;
    end();
    serveFrom(host);
  });
}

/** Gives the best host of production. Any other environment has an address of its own. */
async function chooseHost(): Promise<string | undefined> {
  if (isProdAppEnv()) return findBestHost();
  store.dispatch(setBestDomain(ENV_CONFIG.DEVELOPMENT_DOMAIN));
  return undefined;
}

export async function chooseServer(): Promise<void> {
  const host = await chooseHost();
  serveFrom(host);
  if (!host && isProdAppEnv()) findHostOnceOnline();
}
