import type { PayoutChannel, WithdrawContent, WithdrawDraft } from '@/core/api/fundingApi';
import { escapeHtml } from '@/core/escapeHtml';
import { isWallet, type FundingAccountOption } from '@/shared/funding/fundingAccounts';

/** Where the server expects once more what the payout page has asked. */
const FIELDS: Record<keyof WithdrawContent, keyof WithdrawDraft> = {
  channel_id: 'channel_id',
  qel_order_id: 'withdraw_order_id',
  sub_channel_name: 'channel',
  withdraw_amount: 'amount',
  bank_name: 'bankname',
  bank_no: 'bankcardnum',
  receive_name: 'username',
  payout_currency: 'currency',
  swift_code: 'swift_code',
};

/** How requests name the account that the money leaves. The wallet has no name. */
export const sourceOf = (account: FundingAccountOption) =>
  isWallet(account) ? {} : { from_loginid: account.login, from_server_id: account.server_id ?? '' };

export const createDraft = (
  { id, type }: PayoutChannel,
  account: FundingAccountOption,
): WithdrawDraft => ({
  email: '',
  bankinfo: '',
  ifsc: '',
  swift_code: '',
  from_loginid: '',
  from_server_id: '',
  ...sourceOf(account),
  type,
  username: '',
  withdraw_content: {
    channel_id: '',
    qel_order_id: '',
    sub_channel_name: '',
    withdraw_amount: '',
    bank_name: '',
    bank_no: '',
    receive_name: '',
    payout_currency: '',
    swift_code: '',
  },
  id,
});

/** Takes over a field as the page has sent it. Unknown ones change nothing. */
export function fillDraft(draft: WithdrawDraft, field: unknown, value: unknown): WithdrawDraft {
  if (typeof field !== 'string' || !Object.hasOwn(FIELDS, field)) return draft;
  return {
    ...draft,
    [FIELDS[field as keyof WithdrawContent]]: value,
    withdraw_content: { ...draft.withdraw_content, [field]: value },
  };
}

/** Where the money goes, as the broker's staff read it. Their labels are Chinese in every language. */
export function payoutAddress(draft: WithdrawDraft): string {
  if (draft.type !== 'bank') return draft.bankcardnum ?? '';
  const lines = [
    ['渠道:', draft.channel],
    ['持卡人姓名:', draft.username],
    ['银行账户:', draft.bankcardnum],
    ['银行名称:', draft.bankname],
    ['银行支行:', draft.bankinfo],
    ['SwifteCode:', draft.ifsc || draft.swift_code],
  ];
  const text = lines
    .map(([label, value]) => `${label}${escapeHtml(String(value ?? ''))}`)
    .join('<br>');
  return `<p style="margin:0;">${text}</p>`;
}
