import type { Period } from '../../pieces/overview/periods';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

const PERIODS = [
  ['7', '7days'],
  ['14', '14days'],
  ['30', '30days'],
  ['90', '3months'],
  ['180', '6months'],
  ['365', '1year'],
] as const satisfies [Period, string][];

/** The periods of a signal's charts. */
export function usePeriods(product: TwinProduct): { value: Period; label: string }[] {
  const t = useTwinText(product, 'tabs');
  return PERIODS.map(([value, name]) => ({
    value,
    label: t(`overview.charts.timeOptions.${name}`),
  }));
}
