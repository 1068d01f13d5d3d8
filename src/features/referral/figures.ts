import type { Decimal } from 'decimal.js';

import { readAmount } from '@/core/format/amount';
import { asSent } from '@/core/format/money';
import type { Numeric } from '@/core/trading/types';

type Figure = Numeric | null | undefined;

export const NOTHING = '--';

const readPositive = (figure: Figure): Decimal | undefined => {
  const amount = readAmount(figure);
  return amount?.gt(0) ? amount : undefined;
};

/** As many decimals as the figure has, four at most. */
export const toFourDecimals = (figure: Figure): string =>
  readAmount(figure || 0)
    ?.toDecimalPlaces(4)
    .toFixed() ?? NOTHING;

/** Lots and prices, as they were sent. */
export const quantityText = (figure: Figure): string =>
  readPositive(figure) ? asSent(figure) : NOTHING;

/** A volume in millions of dollars. */
export const millionsText = (figure: Figure): string =>
  readPositive(figure) ? toFourDecimals(figure) : NOTHING;

/** For columns, whose figures all have the same decimals. */
export const columnText = (figure: Figure, decimals: number): string =>
  readPositive(figure)?.toFixed(decimals) ?? NOTHING;

/** Commission may be nothing, which is a result too. */
export const commissionText = (figure: Figure): string =>
  readAmount(figure || 0)?.toFixed(2) ?? NOTHING;
