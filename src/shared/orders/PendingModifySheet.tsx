import type { OrderSheetProps } from './orderSheets';

export function PendingModifySheet(_sheet: OrderSheetProps<'changePending'>) {
  return null;
}
