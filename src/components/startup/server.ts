import axios from 'axios';

import { ENV_CONFIG, getBaseURL, isProdAppEnv } from '@/core/environment';
import { updateBaseURL } from '@/core/http/client';
import { restAfter } from '@/core/restAfter';
import { findInternetAt, watchNetwork } from '@/platform/network';
import { store } from '@/store';
import { findBestDomain, setBestDomain } from '@/store/slice/DomainSlice';

// iPhones sold in mainland China let an app use the network once their owner has allowed it. They ask at
// its first request, which fails.

const LONGEST_CALL = 3000;

/** Has an iPhone ask for that permission if it has not yet. Whether the server answers does not matter. */
export const callServer = (): Promise<unknown> =>
  axios.get(getBaseURL(), { timeout: LONGEST_CALL }).catch(() => {});

/** None when there is but the fixed one. */
async function findBestHost(): Promise<string | undefined> {
  const choice = await store.dispatch(findBestDomain());
  if (!findBestDomain.fulfilled.match(choice)) return undefined;
  const { bestDomain } = choice.payload;
  return bestDomain === ENV_CONFIG.FALLBACK_DOMAIN ? undefined : bestDomain;
}

/** Without a chosen host the fixed one serves. */
function serveFrom(host: string | undefined): void {
  updateBaseURL(host);
  findInternetAt(getBaseURL(host));
}

/**
 * Searches until a host is found: at each news of a network, and by itself. Where the fixed host is blocked
 * there are no news, since that one decides whether there is internet.
 */
function keepSearching(): void {
  let attempts = 0;
  let isSearching = false;
  let timer: ReturnType<typeof setTimeout>;

  function searchLater(): void {
    attempts += 1;
    timer = setTimeout(search, restAfter(attempts));
  }
  async function search(): Promise<void> {
    if (isSearching) return;
    isSearching = true;
    clearTimeout(timer);
    const host = await findBestHost();
    isSearching = false;
    if (!host) return searchLater();
    end();
    serveFrom(host);
  }

  searchLater();
  const end = watchNetwork(({ isConnected, isInternetReachable }) => {
    if (!isConnected || isInternetReachable === false) return;
    attempts = 0;
    void search();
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
  if (!host && isProdAppEnv()) keepSearching();
}
