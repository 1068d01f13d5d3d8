/** A part that is no whole number counts as 0. */
const numbers = (version: string): number[] =>
  version.split('.').map((part) => (/^\s*\d+\s*$/.test(part) ? Number(part) : 0));

/** 1 when `a` is the newer version, -1 when it is the older, else 0. */
export function compareVersions(a: string, b: string): -1 | 0 | 1 {
  const [left, right] = [numbers(a), numbers(b)];
  for (let i = 0; i < Math.max(left.length, right.length); i++) {
    const difference = (left[i] ?? 0) - (right[i] ?? 0);
    if (difference) return difference > 0 ? 1 : -1;
  }
  return 0;
}
