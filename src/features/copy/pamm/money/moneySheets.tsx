import type { SheetViews, StackedSheet } from '@/components/sheets/sheetStack';

import { AttorneySheet } from './AttorneySheet';
import { RedemptionSheet } from './RedemptionSheet';
import { SubscriptionSheet } from './SubscriptionSheet';

type Given<Sheet extends (props: never) => unknown> = Omit<
  Parameters<Sheet>[0],
  'isOpen' | 'onClose'
>;

type Subscription = Given<typeof SubscriptionSheet>;

/** What has to be signed before the first investment in a product. */
interface Attorney {
  url: string;
  subscription: Subscription;
}

/** The sheets about a member's money in managed accounts. */
export type PammSheet =
  | ({ kind: 'subscription' } & Subscription)
  | ({ kind: 'redemption' } & Given<typeof RedemptionSheet>)
  | ({ kind: 'attorney' } & Attorney);

function FirstSubscription({
  url,
  subscription,
  sheets,
  ...sheet
}: Attorney & StackedSheet<PammSheet>) {
  return (
    <AttorneySheet
      {...sheet}
      url={url}
      uuid={subscription.product.uuid}
      onSigned={() => sheets.open({ kind: 'subscription', ...subscription })}
    />
  );
}

export const PAMM_SHEETS: SheetViews<PammSheet> = {
  subscription: SubscriptionSheet,
  redemption: RedemptionSheet,
  attorney: FirstSubscription,
};
