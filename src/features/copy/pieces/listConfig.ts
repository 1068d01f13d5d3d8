import type { PammListConfig } from '@/core/api/pammHoldingsApi';

let config: PammListConfig | undefined = {};

/** Holds what the last list brought, for the sheets and forms that are opened from it. */
export const Config = {
  getConfig: () => config,
  setConfig(next: PammListConfig | undefined): void {
    config = next;
  },
};
