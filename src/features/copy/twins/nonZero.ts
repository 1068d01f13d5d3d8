import { readAmount } from '@/core/format/amount';
import type { Numeric } from '@/core/trading/types';

/** A figure as it came, unless it tells nothing: servers write 0, also as text, for what there is not. */
export const nonZero = <Figure extends Numeric>(figure: Figure | undefined): Figure | undefined =>
  readAmount(figure)?.isZero() === false ? figure : undefined;
