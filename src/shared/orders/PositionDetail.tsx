import type { OrderSheetProps } from './orderSheets';

export function PositionDetail(_sheet: OrderSheetProps<'position'>) {
  return null;
}
