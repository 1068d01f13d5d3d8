import type { OrderSheetProps } from './orderSheets';

export function PendingDeleteConfirm(_sheet: OrderSheetProps<'deletePending'>) {
  return null;
}
