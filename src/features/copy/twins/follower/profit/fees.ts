import type { CopyCommissionRecord } from '@/core/api/followCopiesApi';
import { orDash } from '@/core/format/orDash';
import type { Numeric } from '@/core/trading/types';

import { platformName } from '../../platformName';

const FEES = {
  1: { text: 'subscriptionFee', amount: 'get_subscribe_fee' },
  2: { text: 'profitSharing', amount: 'performace_fee' },
  3: { text: 'subscriptionFeeRefund', amount: 'return_subscribe_fee' },
} as const;

type FeeType = keyof typeof FEES;

const isFeeType = (type: number): type is FeeType => type in FEES;

export interface Fee {
  /** The key of its name; missing for a kind that nobody knows. */
  text?: (typeof FEES)[FeeType]['text'];
  /** What the member paid, or got back. */
  amount: Numeric;
  isRefund: boolean;
}

export function readFee(record: CopyCommissionRecord): Fee {
  const type = Number(record.fee_type);
  if (!isFeeType(type)) return { amount: 0, isRefund: false };
  const { text, amount } = FEES[type];
  return { text, amount: record[amount] || 0, isRefund: type === 3 };
}

export function accountText({ copy_server_ver, copy_loginid }: CopyCommissionRecord): string {
  const platform = platformName(copy_server_ver);
  return platform ? orDash`${platform} #${copy_loginid}` : '-';
}
