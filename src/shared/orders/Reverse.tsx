import type { OrderSheetProps } from './orderSheets';

export function Reverse(_sheet: OrderSheetProps<'reverse'>) {
  return null;
}
