import type { PammListConfig } from '@/core/api/pammHoldingsApi';
import { createObservable, useObservable } from '@/core/observable';

const newest = createObservable<PammListConfig | undefined>({});

/**
 * What the server has last said beside a list of holdings or of published products. It stays when
 * the next list is on its way or cannot be had.
 */
export const Config = { getConfig: newest.get, setConfig: newest.set };

export const useListConfig = () => useObservable(newest);
