import type { Numeric } from '@/core/trading/types';

const PLATFORMS: Record<string, string> = { 4: 'MT4', 5: 'MT5' };

/** Records of copies name the platform of an account by its number. */
export const platformName = (version: Numeric | undefined): string | undefined =>
  PLATFORMS[String(version)];
