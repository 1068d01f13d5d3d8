import type { OrderSheetProps } from './orderSheets';

export function ClosedDetails(_sheet: OrderSheetProps<'closed'>) {
  return null;
}
