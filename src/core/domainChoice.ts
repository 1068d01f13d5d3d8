import axios from 'axios';

import { storage } from '@/platform/storage';

import { ENV_CONFIG } from './environment';

const TEST_TIMEOUT = 10000;
const TEST_ENDPOINT = '/api/comm/get_speed';
/** No choice is reused: every start tests afresh. */
const CACHE_DURATION = 0;
const STORAGE_KEY = 'best_domain_cache';

export interface DomainTestResult {
  domain: string;
  responseTime: number;
  success: boolean;
}

export interface DomainChoice {
  bestDomain: string;
  testResults: DomainTestResult[];
  fromCache: boolean;
  lastUpdated: number;
}

async function readStoredChoice(): Promise<{ domain: string; timestamp: number } | null> {
  try {
    return JSON.parse((await storage.getItem(STORAGE_KEY)) ?? 'null');
  } catch {
    return null;
  }
}

async function fetchHosts(url: string): Promise<string[]> {
  const { data } = await axios.get<unknown>(url, {
    timeout: TEST_TIMEOUT,
    headers: { 'Cache-Control': 'no-cache', Pragma: 'no-cache' },
  });
  if (Array.isArray(data) && data.length > 0) return data;
  throw new Error(`Invalid data format from ${url}`);
}

/** The first to succeed, or the last failure. Not every phone knows `Promise.any`. */
const winnerOf = <T>(contestants: Promise<T>[]): Promise<T> =>
  new Promise((resolve, reject) => {
    let running = contestants.length;
    if (running === 0) reject(new Error('No contestants'));
    for (const contestant of contestants) {
      contestant.then(resolve, (failure) => {
        running -= 1;
        if (running === 0) reject(failure);
      });
    }
  });

/** What a host says that is none of the broker's, such as one whose name was misspelt in the list. */
const isPage = (answer: unknown): boolean => typeof answer === 'string' && /^\s*</.test(answer);

export async function testDomainSpeed(domain: string): Promise<DomainTestResult> {
  const start = Date.now();
  const success = await axios
    .post(`https://${domain}${TEST_ENDPOINT}`, undefined, { timeout: TEST_TIMEOUT })
    .then(
      ({ data }) => !isPage(data),
      () => false,
    );
  const elapsed = Date.now() - start;
  return { domain, success, responseTime: success ? elapsed : Math.min(elapsed, TEST_TIMEOUT) };
}

/** The first host to answer; the fixed production address when none does. */
async function fastestDomain(domains: string[]): Promise<string> {
  const contest = domains.map(async (domain) => {
    const { success } = await testDomainSpeed(domain);
    if (!success) throw new Error(`No answer from ${domain}`);
    return domain;
  });
  return winnerOf(contest).catch(() => ENV_CONFIG.FALLBACK_DOMAIN);
}

export async function chooseDomain(force: boolean): Promise<DomainChoice> {
  const stored = force ? null : await readStoredChoice();
  if (stored && Date.now() - stored.timestamp < CACHE_DURATION) {
    const { domain, timestamp } = stored;
    return { bestDomain: domain, testResults: [], fromCache: true, lastUpdated: timestamp };
  }
  const hosts = await winnerOf<string[]>(ENV_CONFIG.PRODUCTION_DOMAIN_SOURCES.map(fetchHosts));
  const bestDomain = await fastestDomain(hosts);
  const lastUpdated = Date.now();
  const choice = JSON.stringify({ domain: bestDomain, timestamp: lastUpdated });
  // A full phone keeps no choice, but it can use this one.
  await storage.setItem(STORAGE_KEY, choice).catch(() => {});
  return { bestDomain, testResults: [], fromCache: false, lastUpdated };
}

export const forgetDomain = (): Promise<void> => storage.removeItem(STORAGE_KEY);
