import { MovementFacts } from '@/shared/funding/MovementDetails';

import { OrderSheetFrame } from './OrderSheetFrame';
import type { OrderSheetProps } from './orderSheets';

/** Everything about a movement of money. */
export const FundDetails = ({ record, isOpen, onClose }: OrderSheetProps<'movement'>) => (
  <OrderSheetFrame isOpen={isOpen} onClose={onClose} title={record.type_txt_trans}>
    <MovementFacts record={record} scope="account" />
  </OrderSheetFrame>
);
