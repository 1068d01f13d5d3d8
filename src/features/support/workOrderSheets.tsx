import { SheetStackHost, type SheetStack, type StackedSheet } from '@/components/sheets/sheetStack';
import type { Id } from '@/core/api/shapes';

import { WorkOrderCloseSheet } from './WorkOrderCloseSheet';
import { WorkOrderReplySheet } from './WorkOrderReplySheet';

export interface WorkOrderSheet {
  kind: 'close' | 'reply';
  /** The work order's. */
  id: Id;
  /** Loads anew what the sheet has changed. */
  onSuccess: () => void;
}

export type WorkOrderSheetProps = WorkOrderSheet & StackedSheet<WorkOrderSheet>;

const VIEWS = { close: WorkOrderCloseSheet, reply: WorkOrderReplySheet };

/** What can be done to a work order, wherever it is shown. */
export const WorkOrderSheets = ({ stack }: { stack: SheetStack<WorkOrderSheet> }) => (
  <SheetStackHost stack={stack} views={VIEWS} />
);
