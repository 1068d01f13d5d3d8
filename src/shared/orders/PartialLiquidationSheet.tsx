import type { OrderSheetProps } from './orderSheets';

export function PartialLiquidationSheet(_sheet: OrderSheetProps<'change'>) {
  return null;
}
