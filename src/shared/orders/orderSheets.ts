import type { SheetActions, StackedSheet } from '@/components/sheets/sheetStack';
import type { OpenOperate, PageSource } from '@/core/trading/constants';
import type { MoneyChangeRecord, OpenOrderRecord } from '@/core/trading/types';

import type { ClosedRow } from './closedOrders';

type OfOrder<Kind extends string> = {
  [Each in Kind]: { kind: Each; order: OpenOrderRecord; source: PageSource };
}[Kind];

/** The sheets and dialogs of the order lists: which one, for which order and trading view. */
export type OrderSheet =
  /** Everything about an open position, what can be done with it, and the question before a reversal. */
  | OfOrder<'position' | 'actions' | 'reverse'>
  /** Levels and partial closing of a position. */
  | { kind: 'change'; order: OpenOrderRecord; source: PageSource; operate: OpenOperate }
  | { kind: 'closeAll'; source: PageSource }
  | OfOrder<'pending' | 'changePending' | 'deletePending'>
  | ({ kind: 'closed' } & ClosedRow)
  | { kind: 'movement'; record: MoneyChangeRecord };

export type OrderSheets = SheetActions<OrderSheet>;

/** What the component of one kind of sheet is given. */
export type OrderSheetProps<Kind extends OrderSheet['kind']> = Extract<OrderSheet, { kind: Kind }> &
  StackedSheet<OrderSheet>;
