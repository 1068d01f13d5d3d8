import type { AccountFilter } from '@/core/api/assetsApi';
import type { Numeric } from '@/core/trading/types';

/**
 * Whose money is wanted; null is that of all accounts. The wallet's id is its member's and may equal
 * the `ext_id` of an account, and two servers may have given one login.
 */
export type AccountChoice =
  | { kind: 'account'; ext_id: Numeric; loginid: Numeric; server_id: Numeric; mt_type: string }
  | { kind: 'wallet'; id: Numeric }
  | null;

export function choiceKey(choice: AccountChoice): string {
  if (!choice) return '';
  return `${choice.kind} ${choice.kind === 'wallet' ? choice.id : choice.ext_id}`;
}

export function choiceLabel(choice: AccountChoice, allAccounts: string): string {
  if (!choice) return allAccounts;
  if (choice.kind === 'wallet') return `wallet-${choice.id}`;
  return [choice.mt_type, choice.loginid].filter(Boolean).join('-');
}

export function accountFilter(choice: AccountChoice): AccountFilter {
  if (!choice) return { loginid: '', server_id: '' };
  if (choice.kind === 'wallet') return { search_member: choice.id };
  return { loginid: choice.loginid, server_id: choice.server_id };
}
