import type { SheetActions, StackedSheet } from '@/components/sheets/sheetStack';
import type { OpenOperate, PageSource } from '@/core/trading/constants';
import type { MoneyChangeRecord, OpenOrderRecord } from '@/core/trading/types';
import type { OrderKey } from '@/shared/trading/liveOrder';

import type { ClosedRow } from './closedOrders';

type OfOrder<Kind extends string> = {
  [Each in Kind]: { kind: Each } & OrderKey;
}[Kind];

/** The sheets and dialogs of the order lists: which one, for which order and trading view. */
export type OrderSheet =
  /** Everything about an open position, what can be done with it, and the question before a reversal. */
  | OfOrder<'position' | 'actions' | 'reverse'>
  /** Levels and partial closing of a position. */
  | ({ kind: 'change'; operate: OpenOperate } & OrderKey)
  | { kind: 'closeAll'; source: PageSource }
  | OfOrder<'pending' | 'changePending' | 'deletePending'>
  | ({ kind: 'closed' } & ClosedRow)
  | { kind: 'movement'; record: MoneyChangeRecord };

export type OrderSheets = SheetActions<OrderSheet>;

/** What the component of one kind of sheet is given. */
export type OrderSheetProps<Kind extends OrderSheet['kind']> = Extract<OrderSheet, { kind: Kind }> &
  StackedSheet<OrderSheet>;

/** For a sheet about one order, which `ofOrder` gives it as it is now. */
export type OneOrderProps<Kind extends Extract<OrderSheet, OrderKey>['kind']> =
  OrderSheetProps<Kind> & { order: OpenOrderRecord };
