/*
 * Ties each kind of sheet about the money of a copy to the component that draws it. A rules sheet
 * carries the complete payment sheet that is to follow, and a confirmation opens that one with its
 * props unchanged.
 */
import type { SheetViews, StackedSheet } from '@/components/sheets/sheetStack';

import { AddToCopy } from './AddToCopy';
import { CopyRules } from './CopyRules';
import { StartCopy } from './StartCopy';
import { StopCopy } from './StopCopy';

type Given<Sheet extends (props: never) => unknown> = Omit<
  Parameters<Sheet>[0],
  'isOpen' | 'onClose'
>;

type PaymentSheet =
  ({ kind: 'start' } & Given<typeof StartCopy>) | ({ kind: 'add' } & Given<typeof AddToCopy>);

/** The sheets about the money of a copy. */
export type CopySheet =
  | PaymentSheet
  | ({ kind: 'stop' } & Given<typeof StopCopy>)
  /** What has to be accepted before a payment. */
  | { kind: 'rules'; payment: PaymentSheet };

function Rules({ payment, sheets, ...sheet }: { payment: PaymentSheet } & StackedSheet<CopySheet>) {
  return (
    <CopyRules
      {...sheet}
      onConfirm={() => {
        // The rules go first, so the payment takes their place instead of lying on top.
        sheet.onClose();
        sheets.open(payment);
      }}
    />
  );
}

export const COPY_SHEETS: SheetViews<CopySheet> = {
  rules: Rules,
  start: StartCopy,
  add: AddToCopy,
  stop: StopCopy,
};
