import type { OrderSheetProps } from './orderSheets';

export function PeddingDetail(_sheet: OrderSheetProps<'pending'>) {
  return null;
}
