import { SheetStackHost, type SheetStack } from '@/components/sheets/sheetStack';

import type { WorkOrderSheet } from './useWorkOrderSheet';
import { WorkOrderCloseSheet } from './WorkOrderCloseSheet';
import { WorkOrderReplySheet } from './WorkOrderReplySheet';

const VIEWS = { close: WorkOrderCloseSheet, reply: WorkOrderReplySheet };

/** What can be done to a work order, wherever it is shown. */
export const WorkOrderSheetsHost = ({ stack }: { stack: SheetStack<WorkOrderSheet> }) => (
  <SheetStackHost stack={stack} views={VIEWS} />
);
