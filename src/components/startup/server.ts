import axios from 'axios';

import { testDomainSpeed } from '@/core/domainChoice';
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
 * Searches as long as there is but the fixed host, and whenever the chosen one is silent though the network
 * is there. It serves until another is found.
 */
function keepSearching(host: string | undefined): void {
  let network: string | undefined;
  let isWanted = false;
  let isSearching = false;
  let attempts = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function stop(): void {
    isWanted = false;
    clearTimeout(timer);
  }
  function searchLater(): void {
    clearTimeout(timer);
    attempts += 1;
    timer = setTimeout(search, restAfter(attempts));
  }
  async function search(): Promise<void> {
    if (isSearching) return;
    isSearching = true;
    const found = await findBestHost();
    // Of a phone that has just woken up, or had no signal for a moment, a single check may fail.
    const isBetter = found && found !== host && !(host && (await testDomainSpeed(host)).success);
    isSearching = false;
    if (isBetter) {
      stop();
      host = found;
      return serveFrom(found);
    }
    // The store takes the fixed one for the best when none answers.
    if (host) store.dispatch(setBestDomain(host));
    if (isWanted) searchLater();
  }

  watchNetwork(({ type, isConnected, isInternetReachable }) => {
    if (type !== network || !isConnected || (host && isInternetReachable)) {
      stop();
      attempts = 0;
    }
    network = type;
    const isMissing = !host || isInternetReachable === false;
    if (isWanted || !isConnected || !isMissing) return;
    isWanted = true;
    // A phone that loses its network tells first that the host is silent.
    if (host) searchLater();
    else void search();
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
  if (isProdAppEnv()) keepSearching(host);
}
