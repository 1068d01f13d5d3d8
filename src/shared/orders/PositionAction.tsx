import type { OrderSheetProps } from './orderSheets';

export function PositionAction(_sheet: OrderSheetProps<'actions'>) {
  return null;
}
