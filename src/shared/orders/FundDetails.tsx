import type { OrderSheetProps } from './orderSheets';

export function FundDetails(_sheet: OrderSheetProps<'movement'>) {
  return null;
}
