import { toNumber } from '@/core/format/amount';

/** What a symbol has of the whole. */
export interface SymbolVolumeShare {
  label: string;
  value: string;
  /** Percent with two decimals. */
  percentage: string;
}

/** The largest first. The last share takes what rounding has left, so that they make up 100. */
export function sharesOf(volumes: Record<string, unknown> = {}): SymbolVolumeShare[] {
  const entries = Object.entries(volumes)
    .map(([label, volume]) => ({ label, volume: toNumber(volume) }))
    .sort((a, b) => b.volume - a.volume);
  const sum = entries.reduce((sum, { volume }) => sum + volume, 0);
  if (sum === 0) return entries.map(({ label }) => ({ label, value: '0', percentage: '0' }));

  const shares = entries.map(({ volume }) => Number(((volume / sum) * 100).toFixed(2)));
  const rest = 100 - shares.reduce((sum, share) => sum + share, 0);
  return entries.map(({ label, volume }, index) => {
    const isLast = index === entries.length - 1;
    const share = isLast ? Math.max(0, shares[index]! + rest) : shares[index]!;
    return { label, value: String(volume), percentage: share.toFixed(2) };
  });
}
