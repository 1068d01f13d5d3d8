import type { OrderSheetProps } from './orderSheets';

export function AllPosition(_sheet: OrderSheetProps<'closeAll'>) {
  return null;
}
