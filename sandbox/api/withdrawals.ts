import { randomUUID } from 'node:crypto';

import type * as api from '../../src/core/api/fundingApi';
import type { Account } from '../book/records';
import type { Member } from '../broker';
import { payoutContainer, payoutForm } from '../payoutPage';
import { forMember, Refusal, type Family } from '../reply';

/** What members can be paid in, and to which kind of their payout accounts. */
const CHANNELS: (api.PayoutChannel & { kind: api.PayoutKind; currency: string })[] = [
  { id: 31, title: 'USDT-TRC20', type: 'trc20', kind: 'trc20', currency: 'USDT' },
  { id: 32, title: 'USD', type: 'bank', kind: 'bank', currency: 'USD' },
  { id: 33, title: 'JPY', type: 'bank', kind: 'bank', currency: 'JPY' },
  { id: 34, title: 'EUR Wire', type: 'wire', kind: 'WIT', currency: 'EUR' },
];

/** In dollars. The wallet pays out for nothing. */
const FEE = 1;

const CONTAINER = '/sandbox/payout';
const FORM = '/sandbox/payout_form';

function channelOf(id: unknown) {
  const channel = CHANNELS.find((one) => one.id === Number(id));
  if (!channel) throw new Refusal(404, 'There is no such currency');
  return channel;
}

export const createWithdrawalHandlers: Family = ({ broker, book, market }) => {
  /** What the payout pages were opened for, by their orders. */
  const orders = new Map<string, { member: Member; account: Account; channelId: unknown }>();

  const accountOf = (member: Member, loginid?: unknown, server_id?: unknown): Account =>
    loginid
      ? book.findAccount(member, { loginid: Number(loginid), server_id: Number(server_id) })
      : book.walletOf(member);

  return {
    '/api/pay/pay_out_channle': forMember<typeof api.getPayOutChannels>(() =>
      CHANNELS.map(({ id, title, type }) => ({ id, title, type })),
    ),
    '/api/pay/withdraw_channel_risk_check': forMember<typeof api.checkWithdrawChannelRisk>(
      ({ member, body }) => {
        const { kind } = channelOf(body.id);
        const rule = book.payoutRuleOf(member, kind);
        return {
          bank_exist: book.payoutAccountsOf(member, kind).length > 0,
          bank_time: 0,
          withdraw_limit_type: rule.withdraw_limit_type,
          bind_type: rule.bind_type,
          rule_limit_seconds: rule.not_first_bind_limit_seconds,
          cooldown_seconds: Math.max(0, rule.open_time - Math.floor(Date.now() / 1000)),
        };
      },
    ),
    '/api/pay/pay_out_fee': forMember<typeof api.getPayOutFee>(({ body }) =>
      body.server_id ? { fee: `${FEE} USD`, show: 1 } : { fee: '0', show: 0 },
    ),
    '/api/pay/check_password': forMember<typeof api.checkFundPassword>(({ member, body }) =>
      broker.fundPasswords.check(member, body.password),
    ),

    '/api/pay/get_out_html': forMember<typeof api.getOutHtml>(({ member, body, headers }) => {
      const { id: channelId, from_loginid, from_server_id } = body;
      const account = accountOf(member, from_loginid, from_server_id);
      const order = randomUUID();
      orders.set(order, { member, account, channelId });
      const server = `http://${headers.host}`;
      const url = `${server}${FORM}?order=${order}`;
      return { url, complete_url: `${server}${CONTAINER}?url=${encodeURIComponent(url)}` };
    }),
    [CONTAINER]: ({ query }) => Buffer.from(payoutContainer(query.get('url') ?? '')),
    [FORM]({ query }) {
      const order = query.get('order') ?? '';
      const opened = orders.get(order);
      if (!opened) throw new Refusal(404, 'This page has expired');
      const { member, account, channelId } = opened;
      const channel = channelOf(channelId);
      return Buffer.from(
        payoutForm({
          order,
          channel,
          account,
          available: market.freeMoneyOf(account),
          payoutAccounts: book.payoutAccountsOf(member, channel.kind),
        }),
      );
    },

    '/api/pay/withdraw': forMember<typeof api.withdraw>((call) => {
      const { member, body } = call;
      broker.passages.redeem(call, 'withdraw', () => {
        broker.fundPasswords.check(member, body.password);
        if (book.payoutBlockOf(member)) throw new Refusal(422, 'Withdrawals are not possible yet');
        const { currency, kind, title } = channelOf(body.id);
        if (kind !== 'trc20' && body.username !== member.nickname) {
          throw new Refusal(10088, 'The holder of the payout account must be the member');
        }
        const account = accountOf(member, body.from_loginid, body.from_server_id);
        const fee = account.server_id ? book.rates.convert(FEE, 'USD', account.currency) : 0;
        const channel = kind === 'trc20' ? title : undefined;
        book.withdraw(account, Number(body.amount), { currency, fee, channel });
      });
    }),
  };
};
