import type { OpenOrderRecord } from '@/core/trading/types';

/** What became of one order; without `updates` it is gone. */
export interface Change {
  of: 'positions' | 'pending';
  orderId: number;
  updates?: Partial<OpenOrderRecord>;
  /** An order that is not listed is new. */
  mayAdd?: boolean;
}

/** An edit of an order that is gone meanwhile brings no ticket, and must not leave a torso. */
const isWhole = (updates?: Partial<OpenOrderRecord>): updates is OpenOrderRecord =>
  Boolean(updates?.TICKET);

/** The list after a change, or the same list when the change is none of its. */
export function applyChange(
  orders: OpenOrderRecord[],
  { orderId, updates, mayAdd }: Omit<Change, 'of'>,
): OpenOrderRecord[] {
  const isOther = ({ TICKET }: OpenOrderRecord) => TICKET !== orderId;
  if (orders.every(isOther)) return mayAdd && isWhole(updates) ? [updates, ...orders] : orders;
  if (!updates) return orders.filter(isOther);
  return orders.map((order) => (isOther(order) ? order : { ...order, ...updates }));
}
