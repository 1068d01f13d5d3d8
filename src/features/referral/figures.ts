import { Decimal } from 'decimal.js';

import { formatCurrency } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

type Figure = Numeric | null | undefined;

export const NOTHING = '--';

const isPositive = (figure: Figure): figure is Numeric => Number(figure) > 0;

/** As many decimals as the figure has, four at most. */
export const toFourDecimals = (figure: Figure): string =>
  new Decimal(figure || 0).toDecimalPlaces(4).toFixed();

/** Lots and prices, as they were sent. */
export const quantityText = (figure: Figure): string =>
  isPositive(figure) ? formatCurrency(figure) : NOTHING;

/** A volume in millions of dollars. */
export const millionsText = (figure: Figure): string =>
  isPositive(figure) ? toFourDecimals(figure) : NOTHING;

/** For columns, whose figures all have the same decimals. */
export const columnText = (figure: Figure, decimals: number): string =>
  isPositive(figure) ? new Decimal(figure).toFixed(decimals) : NOTHING;

/** Commission may be nothing, which is a result too. */
export const commissionText = (figure: Figure): string => new Decimal(figure || 0).toFixed(2);
