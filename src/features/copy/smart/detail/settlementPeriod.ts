/** How much of a period has run, in percent, and the seconds until its end. */
export function periodProgress(start: number, end: number, now: number) {
  const total = Math.max(end - start, 0);
  const elapsed = Math.min(Math.max(now - start, 0), total);
  return {
    percent: total > 0 ? (elapsed / total) * 100 : 0,
    remaining: Math.max(end - now, 0),
  };
}

const UNITS = [
  ['formatDays', 86_400],
  ['formatHours', 3600],
  ['formatMinutes', 60],
] as const;

/** A time in its largest unit, and the text for that; what is left over does not count. */
export function remainingParts(seconds: number) {
  const [unit, length] = UNITS.find(([, length]) => seconds >= length) ?? [
    'formatSeconds' as const,
    1,
  ];
  return { unit, value: Math.floor(seconds / length) };
}
