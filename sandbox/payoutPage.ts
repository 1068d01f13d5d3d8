import type { PayoutChannel, WithdrawAccount } from '../src/core/api/fundingApi';

import type { Account } from './book/records';

const HEAD = `<!doctype html>
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Payout</title>`;

const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '"': '&quot;' };
const escape = (text: unknown): string =>
  String(text ?? '').replace(/[&<"]/g, (character) => ENTITIES[character] ?? '');

/** Holds the form of the payout provider, and hands its messages on to the app. */
export const payoutContainer = (form: string): string => `${HEAD}
<style>body{margin:0}iframe{border:0;width:100%;height:100vh;display:block}</style>
<iframe title="Payout" src="${escape(form)}"></iframe>
<script>
  const app = (text) =>
    window.ReactNativeWebView
      ? ReactNativeWebView.postMessage(text)
      : parent.postMessage(text, '*');
  addEventListener('message', ({ source, origin, data }) => {
    if (source === frames[0] && origin === location.origin) app(JSON.stringify(data));
  });
</script>`;

interface PayoutForm {
  order: string;
  channel: PayoutChannel & { currency: string };
  account: Account;
  available: number;
  payoutAccounts: WithdrawAccount[];
}

/** Asks how much the member wants and where it shall go. */
export function payoutForm({ order, channel, account, available, payoutAccounts }: PayoutForm) {
  const { loginid, currency } = account;
  const targets = payoutAccounts.map(({ address, username, bank_name, bank_card_no, ifsc }) => ({
    bank_name: bank_name ?? '',
    bank_no: bank_card_no ?? address ?? '',
    receive_name: username ?? '',
    swift_code: ifsc ?? '',
  }));
  const fixed = {
    payout_currency: channel.currency,
    channel_id: channel.id,
    sub_channel_name: channel.title,
    qel_order_id: order,
  };
  const options = targets.map(
    ({ bank_name, bank_no }, index) =>
      `<option value="${index}">${escape(`${bank_name} ${bank_no}`.trim())}`,
  );
  return `${HEAD}
<style>
  body{font:16px system-ui;margin:20px;color:#1a1a1a;background:#fff}
  h1{font-size:20px;margin:0 0 4px}p{color:#666;margin:0 0 24px}
  label{display:block;margin-bottom:16px}
  input,select,button{box-sizing:border-box;width:100%;height:48px;margin-top:6px;padding:0 12px;font:inherit;border:1px solid #ccc;border-radius:8px;background:#fff;color:inherit}
  button{border:0;background:#1a1a1a;color:#fff}
</style>
<h1>Withdraw ${escape(channel.title)}</h1>
<p>From ${loginid}, up to ${available.toFixed(2)} ${escape(currency)}</p>
<form>
  <label>Pay out to<select name="target">${options.join('')}</select></label>
  <label>Amount in ${escape(currency)}<input name="amount" inputmode="decimal" required></label>
  <button>Submit</button>
</form>
<script>
  const targets = ${JSON.stringify(targets).replaceAll('<', '\\u003c')};
  const fixed = ${JSON.stringify(fixed).replaceAll('<', '\\u003c')};
  const form = document.forms[0];
  form.onsubmit = (event) => {
    event.preventDefault();
    const values = { ...fixed, ...targets[form.target.value], withdraw_amount: form.amount.value };
    for (const [field, value] of [...Object.entries(values), ['submit', '']])
      parent.postMessage({ type: 'iframe_message', data: { field, value } }, '*');
  };
</script>`;
}
