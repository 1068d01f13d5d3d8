import { randomUUID } from 'node:crypto';

import { Decimal } from 'decimal.js';

import type * as api from '../../src/core/api/fundingApi';
import type { Account } from '../book/records';
import { logoOf } from '../market/pictures';
import { paymentPage } from '../paymentPage';
import { forMember, Refusal, type Family } from '../reply';

import { PAY_CHANNELS } from './payChannels';

interface Payment {
  account: Account;
  /** In dollars. */
  amount: number;
  rate: number;
  /** What the member pays, and how. */
  sum: string;
  channel: string;
}

const PAGE = '/sandbox/payment';
const LOGO = '/pay/logo';

export const createDepositHandlers: Family = ({ book }) => {
  const payments = new Map<string, Payment>();

  function paymentOf(id: unknown): Payment {
    const payment = payments.get(String(id));
    if (!payment) throw new Refusal(404, 'There is no such payment');
    return payment;
  }

  return {
    '/api/comm/currency_exchange': forMember<typeof api.getCurrencyExchange>(({ member, body }) => {
      const rate = book.rates.quote(member, body.from_currency, body.to_currency);
      return { rate, rate_in: rate };
    }),
    '/api/pay/get_pay': forMember<typeof api.getPay>(({ headers }) =>
      PAY_CHANNELS.map((channel) => ({
        ...channel,
        thumb_img: `http://${headers.host}${LOGO}?id=${channel.id}`,
      })),
    ),
    [LOGO]: ({ query }) =>
      logoOf(PAY_CHANNELS.find(({ id }) => String(id) === query.get('id'))?.name ?? ''),
    '/api/pay/money_payed': forMember<typeof api.getMoneyPayed>(({ member }) => ({
      amount: book.depositedBy(member),
    })),
    '/api/pay/pay': forMember<typeof api.pay>(({ member, body, headers }) => {
      const channel = PAY_CHANNELS.find(({ id }) => id === Number(body.id));
      if (!channel) throw new Refusal(404, 'This deposit method is no longer available');
      const amount = Number(body.amount);
      const { min_pay, max_pay, currency } = channel;
      if (!(amount >= min_pay && amount <= max_pay)) {
        throw new Refusal(422, `Please enter an amount from ${min_pay} to ${max_pay} USD`);
      }
      const account = body.loginid ? book.findAccount(member, body) : book.walletOf(member);
      const rate = book.rates.quoted(member, 'USD', account.currency);
      if (channel.is_upload_img === '1') {
        if (!body.certificate) throw new Refusal(422, 'Please upload the receipt');
        book.announceDeposit(account, amount, { currency: 'USD', rate });
        return {};
      }
      const rounding = channel.rounding_mode === 'floor' ? Decimal.ROUND_DOWN : Decimal.ROUND_UP;
      const sum = new Decimal(amount)
        .times(book.rates.quoted(member, 'USD', currency))
        .toDecimalPlaces(Number(channel.amount_precision), rounding);
      const id = randomUUID();
      payments.set(id, {
        account,
        amount,
        rate,
        sum: `${sum.toFixed()} ${currency}`,
        channel: channel.name,
      });
      return { url: `http://${headers.host}${PAGE}?id=${id}` };
    }),
    [PAGE]: ({ query }) => {
      const id = query.get('id') ?? '';
      return Buffer.from(paymentPage(id, paymentOf(id).sum));
    },
    /** A payment is made once, however often its page says so. */
    [`${PAGE}/done`]: ({ body }) => {
      const { account, amount, rate, channel } = paymentOf(body.id);
      payments.delete(String(body.id));
      book.deposit(account, amount, { currency: 'USD', rate, channel });
    },
  };
};
