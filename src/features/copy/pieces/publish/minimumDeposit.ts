interface DepositRange {
  min: number;
  max: number;
}

/** Limits in dollars as an account counts them: cent accounts have a hundred for each. */
export function getMinimumDepositRange(
  range: DepositRange | undefined,
  currency: string,
): DepositRange | undefined {
  const factor = currency === 'USC' ? 100 : 1;
  return range && { min: range.min * factor, max: range.max * factor };
}
