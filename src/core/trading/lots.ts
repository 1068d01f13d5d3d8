import { Decimal } from 'decimal.js';

import { readAmount } from '../format/amount';

import type { Numeric, OpenOrderRecord } from './types';

/** The decimals that lots have when they go by this step: two for 0.25. */
export const lotDigits = (step: Numeric): number => new Decimal(step || 0).decimalPlaces();

/** How much there is of an open order; NaN where the server does not tell. */
export const volumeOf = ({ VOLUME }: Pick<OpenOrderRecord, 'VOLUME'>): number =>
  readAmount(VOLUME)?.toNumber() ?? NaN;

/** Histories and copies count in hundredths of a lot: 150 is "1.5". */
export const lotsOf = (volume: Numeric | undefined): string =>
  readAmount(volume || 0)
    ?.div(100)
    .toFixed() ?? '--';
