import type { StatusTone } from '@/components/widgets/StatusBadge';
import { findRow } from '@/core/api/findRow';
import { getMyPubList, type PublishedPammRecord } from '@/core/api/pammManagerApi';
import type { Id } from '@/core/api/shapes';
import { appEvents } from '@/core/events';

import {
  getPublishSignalAudit,
  getShownAudits,
  type PublishAudit,
} from '../../pieces/publish/publishAudit';

type Product = PublishedPammRecord;

const ONGOING = 1;
export const CLOSED = 2;
const REJECTED = -2;
const UNDER_REVIEW = 100;

const STATES = [
  { status: ONGOING, name: 'ongoing', tone: 'info' },
  { status: CLOSED, name: 'closed', tone: 'warning' },
  { status: REJECTED, name: 'rejected', tone: 'error' },
  { status: UNDER_REVIEW, name: 'reviewing', tone: 'warning' },
] as const satisfies { status: number; name: string; tone: StatusTone }[];

const UNKNOWN = { name: 'unknown', tone: 'muted' } as const;

export const PUBLISH_SUBSCRIPTION_STATUS_FILTERS = STATES.map(({ status, name }) => ({
  value: status,
  labelKey: `publishSubscription.statusOptions.${name}` as const,
}));

export const statusOf = ({ signal_search_status, status }: Product): number =>
  Number(signal_search_status ?? status);

/** What its own page is told of a product's status, where the server has told any. */
export const searchStatusOf = ({ signal_search_status: status }: Product): number | undefined =>
  status === undefined ? undefined : Number(status);

/** What the badge of a product says. */
export function getPammPublishDetailStatusPresentation(product: Product) {
  const { name, tone } = STATES.find(({ status }) => status === statusOf(product)) ?? UNKNOWN;
  return { labelKey: `publishSubscriptionList.statusOptions.${name}` as const, tone };
}

/** The announced review says the same as the badge would. */
export const hasBadge = (product: Product): boolean =>
  ![UNDER_REVIEW, REJECTED].includes(statusOf(product));

export const isClosed = (product: Product): boolean => statusOf(product) === CLOSED;

/** One that its status calls closed is only looked at, whatever else is said of it. */
export const hasActions = (product: Product): boolean =>
  Number(product.status) !== CLOSED && !isClosed(product);

/** What the manager can't do about a product now. */
export function getPammPublishDetailActionState(product: Product) {
  const status = statusOf(product);
  return {
    modifyDisabled: [CLOSED, UNDER_REVIEW].includes(status),
    closeDisabled: [CLOSED, UNDER_REVIEW, REJECTED].includes(status),
  };
}

/** Only what has been listed has had investors. */
export const shouldShowPammPublishDetailRecords = (product: Product): boolean =>
  [ONGOING, CLOSED].includes(statusOf(product));

/** The reviews that the card of a product announces. */
export const auditsOf = (product: Product): PublishAudit[] =>
  getShownAudits(product, getPublishSignalAudit(product), statusOf(product) === ONGOING);

/** What a review names a product by. */
export const productId = ({ id, signal_id, uuid }: Product): Id | undefined =>
  id || signal_id || uuid || undefined;

/** Has the lists of products loaded anew, and of what investors ask for. */
export const renewProducts = () => appEvents.emit('PammPublish:refresh');

/** A product of the member as it is now. */
export const findProduct = (isMeant: (product: Product) => boolean): Promise<Product | undefined> =>
  findRow(getMyPubList, productId, isMeant);
