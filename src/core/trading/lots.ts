import { Decimal } from 'decimal.js';

import type { Numeric } from './types';

/** The decimals that lots have when they go by this step: two for 0.25. */
export const lotDigits = (step: Numeric): number => new Decimal(step || 0).decimalPlaces();
