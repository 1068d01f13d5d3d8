import { Decimal } from 'decimal.js';

import { getMoneyPayed } from '@/core/api/fundingApi';
import { readAmount } from '@/core/format/amount';
import { isVerified } from '@/core/memberStatus';
import type { UserInfo } from '@/core/types';

/** What members can deposit in all before their identity is verified, in dollars. */
const LIMIT = 3000;

export async function exceedsIdentityLimit(
  member: UserInfo | null | undefined,
  amount: string,
): Promise<boolean> {
  if (isVerified(member)) return false;
  const { data } = await getMoneyPayed();
  return new Decimal(readAmount(data.amount) ?? 0).plus(amount || 0).greaterThan(LIMIT);
}
