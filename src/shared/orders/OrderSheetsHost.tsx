import { useEffect } from 'react';

import { SheetStackHost, type SheetStack, type SheetViews } from '@/components/sheets/sheetStack';
import { useAppSelector } from '@/store/hooks';
import { selectAccountLoginId, selectAccountServerName } from '@/store/slice/AccountSlice';

import { AllPosition } from './AllPosition';
import { ClosedDetails } from './ClosedDetails';
import { FundDetails } from './FundDetails';
import { ofOrder } from './ofOrder';
import type { OrderSheet } from './orderSheets';
import { PartialLiquidationSheet } from './PartialLiquidationSheet';
import { PeddingDetail } from './PeddingDetail';
import { PendingDeleteConfirm } from './PendingDeleteConfirm';
import { PendingModifySheet } from './PendingModifySheet';
import { PositionAction } from './PositionAction';
import { PositionDetail } from './PositionDetail';
import { Reverse } from './Reverse';
import { TradeAllowedContext } from './tradeAllowed';

const VIEWS: SheetViews<OrderSheet> = {
  position: ofOrder('positions', PositionDetail),
  actions: ofOrder('positions', PositionAction),
  reverse: ofOrder('positions', Reverse),
  change: ofOrder('positions', PartialLiquidationSheet),
  closeAll: AllPosition,
  pending: ofOrder('pending', PeddingDetail),
  changePending: ofOrder('pending', PendingModifySheet),
  deletePending: ofOrder('pending', PendingDeleteConfirm),
  closed: ClosedDetails,
  movement: FundDetails,
};

interface OrderSheetsHostProps {
  stack: SheetStack<OrderSheet>;
  tradeAllowed?: boolean;
}

/** Every sheet and dialog that the order lists of a screen open. */
export function OrderSheetsHost({ stack, tradeAllowed = true }: OrderSheetsHostProps) {
  const { closeAll } = stack;
  const loginId = useAppSelector(selectAccountLoginId);
  const serverName = useAppSelector(selectAccountServerName);
  // The same ticket can be another order in the account that comes.
  useEffect(() => () => closeAll(), [loginId, serverName, closeAll]);

  return (
    <TradeAllowedContext value={tradeAllowed}>
      <SheetStackHost stack={stack} views={VIEWS} />
    </TradeAllowedContext>
  );
}
