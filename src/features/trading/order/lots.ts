import { Decimal } from 'decimal.js';

import { toNumber } from '@/core/format/amount';
import { lotDigits } from '@/core/trading/lots';
import type { Numeric, SymbolInfo } from '@/core/trading/types';

export interface LotLimits {
  min: Numeric;
  max: Numeric;
  step: Numeric;
}

/** How large a new order may be. Those of most symbols stand in for what is not known. */
export const lotLimits = (info: SymbolInfo | undefined): LotLimits => ({
  min: toNumber(info?.min_volume) || 0.01,
  max: toNumber(info?.max_volume) || 100,
  step: toNumber(info?.step_volume) || 0.01,
});

/** What the field for them begins with. */
export const firstLots = ({ min }: LotLimits): number => Number(min) || 0.01;

/** Whether an order may be as large as that: a symbol's limits can change under an open form. */
export const isAllowedSize = (lots: number | '', { min, max }: LotLimits): lots is number =>
  lots !== '' && lots >= Number(min) && lots <= Number(max);

/** What the quick buttons add: so many steps. */
export const quickLots = (step: Numeric): number[] =>
  [5, 50, 500].map((steps) => new Decimal(step).times(steps).toNumber());

export const addLots = (lots: number | '', more: number, { max, step }: LotLimits): number =>
  Decimal.min(new Decimal(lots || 0).plus(more).toDecimalPlaces(lotDigits(step)), max).toNumber();

/** The lots that a slider means by a point on its way: whole steps, within the limits. */
export function slideLots(point: number, { min, max, step }: LotLimits): number {
  const steps = new Decimal(point).div(step).round();
  const lots = steps.times(step).toDecimalPlaces(2);
  return Decimal.min(Decimal.max(lots, min), max).toNumber();
}
