import { createDraft, fillDraft, payoutAddress, sourceOf } from './withdrawDraft';

const money = { balance: 1, available: 1, currency: 'USD', label: '7', subLabel: '' };
const wallet = { ...money, value: 'wallet', login: 7, loginid: 7, type: 'wallet' };
const account = { ...money, value: '2_7', login: 7, loginid: 7, server_id: 2, type: 'MT5' };
const channel = (type: string) => ({ id: 3, title: 'USD', type });

const fill = (type: string, fields: Record<string, unknown>) =>
  Object.entries(fields).reduce(
    (draft, [field, value]) => fillDraft(draft, field, value),
    createDraft(channel(type), account),
  );

test('only a trading account is named', () => {
  expect(sourceOf(wallet)).toEqual({});
  expect(createDraft(channel('bank'), wallet)).toMatchObject({ from_loginid: '', id: 3 });
  expect(createDraft(channel('bank'), account)).toMatchObject({
    from_loginid: 7,
    from_server_id: 2,
  });
});

test('what the page sends is kept under both of its names, and nothing else is', () => {
  const draft = fill('bank', {
    withdraw_amount: 12.5,
    qel_order_id: 'a',
    toString: 'x',
    type: 'y',
  });
  expect(draft).toMatchObject({
    type: 'bank',
    amount: 12.5,
    withdraw_order_id: 'a',
    withdraw_content: { withdraw_amount: 12.5, qel_order_id: 'a', bank_no: '' },
  });
  expect(Object.keys(draft.withdraw_content)).toHaveLength(9);
});

test.each([
  ['trc20', { bank_no: 'T<1>' }, 'T<1>'],
  ['trc20', {}, ''],
  [
    'bank',
    { sub_channel_name: 'A&B', receive_name: `O'Neil <b>"`, bank_no: 41, swift_code: 'DEMO' },
    '<p style="margin:0;">渠道:A&amp;B<br>持卡人姓名:O&#39;Neil &lt;b&gt;&quot;<br>银行账户:41<br>' +
      '银行名称:<br>银行支行:<br>SwifteCode:DEMO</p>',
  ],
])('the payout address of %s is %o', (type, fields, address) => {
  expect(payoutAddress(fill(type, fields))).toBe(address);
});
