import type { ParseKeys } from 'i18next';

import type { IconName } from '@/components/theme/Icon';
import type { StatusTone } from '@/components/widgets/StatusBadge';
import {
  getCreditList,
  getDepositList,
  getWithdrawList,
  type FundTimeType,
  type IbFundQuery,
  type IbFundRecord,
} from '@/core/api/ibFundsApi';
import type { Numeric } from '@/core/trading/types';

type FundText = ParseKeys<'ibFunds'>;

export interface FundStatus {
  value: string;
  /** In the filter, and on the record. */
  label: FundText;
  text: FundText;
  tone: StatusTone;
  glyph: IconName;
}

/** What tells deposits, withdrawals and bonuses apart. */
export interface FundKind {
  key: 'depositDetails' | 'withdrawaDetails' | 'giftDetails';
  title: FundText;
  load: (query: IbFundQuery) => Promise<{
    data: { list?: IbFundRecord[]; total_amount?: Numeric; total_in_amount?: Numeric };
  }>;
  amountLabel: FundText;
  amountOf: (record: IbFundRecord) => Numeric | undefined;
  orderOf: (record: IbFundRecord) => string | number | undefined;
  /** The moments that days can be of; the first one unless another is chosen. */
  times: readonly { key: FundTimeType; title: ParseKeys<'ibReport'> }[];
  statuses: readonly FundStatus[];
}

const done = (label: FundText, text: FundText): FundStatus => ({
  value: '9',
  label,
  text,
  tone: 'success',
  glyph: 'kyc_success',
});
const underWay = (text: FundText): FundStatus => ({
  value: '0',
  label: 'statusLabels.processing',
  text,
  tone: 'warning',
  glyph: 'kyc_none',
});
const failed = (value: string, label: FundText, text: FundText): FundStatus => ({
  value,
  label,
  text,
  tone: 'error',
  glyph: 'error',
});

const APPLIED = { key: 'apply', title: 'directFilter.applyTime' } as const;
/** The server knows the review of withdrawals and bonuses as their payment. */
const REVIEWED_AND_PAID = { key: 'pay', title: 'directFilter.reviewTime' } as const;

export const FUND_KINDS: readonly FundKind[] = [
  {
    key: 'depositDetails',
    title: 'tabs.depositDetails',
    load: getDepositList,
    amountLabel: 'labels.depositAmount',
    amountOf: ({ amount }) => amount,
    orderOf: ({ order_id }) => order_id,
    times: [
      { key: 'visit', title: 'directFilter.reviewTime' },
      { key: 'pay', title: 'directFilter.payTime' },
      APPLIED,
    ],
    statuses: [
      done('statusLabels.depositCompleted', 'statusText.success'),
      underWay('statusText.processing'),
      failed('-1', 'statusLabels.depositFailed', 'statusText.failed'),
    ],
  },
  {
    key: 'withdrawaDetails',
    title: 'tabs.withdrawaDetails',
    load: getWithdrawList,
    amountLabel: 'labels.withdrawAmount',
    amountOf: ({ withdraw_amount }) => withdraw_amount,
    orderOf: ({ order_id }) => order_id,
    times: [REVIEWED_AND_PAID, APPLIED],
    statuses: [
      done('statusLabels.withdrawCompleted', 'statusTextWith.success'),
      underWay('statusTextWith.processing'),
      failed('3', 'statusLabels.withdrawFailed', 'statusTextWith.failed'),
    ],
  },
  {
    key: 'giftDetails',
    title: 'tabs.giftDetails',
    load: getCreditList,
    amountLabel: 'labels.giftAmount',
    amountOf: ({ amount }) => amount,
    orderOf: ({ ticket }) => ticket,
    times: [REVIEWED_AND_PAID, APPLIED],
    statuses: [
      done('statusLabels.giftCompleted', 'gift.success'),
      underWay('gift.processing'),
      failed('-1', 'statusLabels.giftFailed', 'gift.failed'),
    ],
  },
];
