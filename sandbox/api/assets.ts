import { Decimal } from 'decimal.js';

import type * as api from '../../src/core/api/assetsApi';
import type { Book } from '../book';
import { createFlows } from '../book/flows';
import { isManaged, type Account } from '../book/records';
import { SERVERS } from '../book/servers';
import type { Member } from '../broker';
import type { Market } from '../market';
import { DAY } from '../market/clock';
import { forMember, type Family, type Services } from '../reply';

const MILLION = 1_000_000;

/** What a member has in copies that are paid from the wallet, or gets back from them, in dollars. */
export const copiedBy = (book: Book, market: Market, member: Member): Decimal =>
  Decimal.sum(
    book.onItsWay(member, 'copy'),
    ...book.accounts
      .filter(({ kind, memberId }) => kind === 'copy' && memberId === member.id)
      .map((account) =>
        book.rates.convert(market.figuresOf(account).EQUITY, account.currency, 'USD'),
      ),
  );

/** Gives all that a member owns, in dollars. */
export function createWealth({ book, market, pamm }: Pick<Services, 'book' | 'market' | 'pamm'>) {
  /** Nobody has invested before somebody has asked for managed accounts. */
  const investedBy = (member: Member): number =>
    book.accounts.some(isManaged) ? pamm().moneyOf(member) : 0;

  return (member: Member) => {
    const inWallet = book.balanceOf(book.walletOf(member));
    const traded = Decimal.sum(
      0,
      ...book
        .accountsOf(member)
        .filter((account) => account.real && !isManaged(account))
        .map((account) =>
          book.rates.convert(market.figuresOf(account).EQUITY, account.currency, 'USD'),
        ),
    );
    const copied = copiedBy(book, market, member);
    const invested = investedBy(member);
    return {
      inWallet,
      traded,
      copied,
      invested,
      total: Decimal.sum(inWallet, traded, copied, invested),
    };
  };
}

/** What the assets tab shows: all in dollars. */
export const createAssetHandlers: Family = (services) => {
  const { book, market } = services;
  const wealthOf = createWealth(services);
  const liveAccounts = (member: Member, server: number | string = '') =>
    book
      .accountsOf(member)
      .filter(
        (account) =>
          account.real && !isManaged(account) && (!server || account.server_id === Number(server)),
      );

  const inDollars = (amount: number, { currency }: Account, time?: number) =>
    book.rates.convert(amount, currency, 'USD', time);

  return {
    '/api/report/my_wallet_report': forMember<typeof api.getMyWalletReport>(({ member }) => {
      const { inWallet, traded, copied, invested, total } = wealthOf(member);
      return {
        total_amount: total.toFixed(2),
        total_currency: 'USD',
        wallet_amount: inWallet.toFixed(2),
        wallet_currency: 'USD',
        trade_amount: traded.toFixed(2),
        trade_currency: 'USD',
        social_amount: copied.toFixed(2),
        social_currency: 'USD',
        pamm_amount: invested.toFixed(2),
        pamm_currency: 'USD',
      };
    }),

    '/api/report/my_funds_report': forMember<typeof api.getMyFundsReport>(({ member, body }) => {
      const wallet = book.walletOf(member);
      let accounts = [...book.accountsOf(member).filter(({ real }) => real), wallet];
      if (body.search_member) accounts = [wallet];
      else if (body.loginid) accounts = [book.findAccount(member, body)];
      const { sum, ofKind } = createFlows(book, accounts, body);
      return {
        depoist: sum(ofKind('deposit'), 'to').toFixed(2),
        withdraw: sum(ofKind('withdrawal'), 'from').toFixed(2),
        forword: sum(ofKind('transfer'), 'from').toFixed(2),
      };
    }),

    '/api/exchange/serverlist': forMember<typeof api.getMtServers>(() =>
      SERVERS.map(({ id, title, real }) => ({ id, mt_version_name: title, real })),
    ),

    '/api/report/my_mt_direct_inout_report': forMember<typeof api.getMyMtDirectInoutReport>(
      ({ member, body }) => {
        const accounts = liveAccounts(member, body.server_id);
        const { sum, incoming, outgoing } = createFlows(book, accounts, body);
        const [come, left] = [sum(incoming, 'to'), sum(outgoing, 'from')];
        return {
          direct_net: come.minus(left).toFixed(2),
          direct_in: come.toFixed(2),
          direct_out: left.toFixed(2),
        };
      },
    ),

    '/api/report/my_mt_usd_amount_sum_report': forMember<typeof api.getMyMtUsdAmountSumReport>(
      ({ member, body }) => {
        const { deals } = createFlows(book, liveAccounts(member), body);
        return [4, 5].flatMap((ver) => {
          const own = deals.filter(({ account }) => account.mt_type === `MT${ver}`);
          const total = Decimal.sum(0, ...own.map(market.worthOf)).div(MILLION);
          return own.length > 0 ? { ver, total_usd_amount: total.toFixed(2) } : [];
        });
      },
    ),

    '/api/report/my_mt_sum_report': forMember<typeof api.getMyMtSumReport>(({ member, body }) => {
      const [start, end] = [Number(body.start_time), Number(body.end_time)];
      const accounts = liveAccounts(member);
      const days = Math.ceil(((end - start) * 1000) / DAY);
      return Array.from({ length: days }, (_, day) => {
        const time = start * 1000 + day * DAY;
        const balances = accounts.map((account) =>
          inDollars(book.balanceOf(account, Math.min(time + DAY - 1, Date.now())), account),
        );
        return {
          time: Math.floor(time / 1000),
          balance_amount_usd: Decimal.sum(0, ...balances).toFixed(2),
        };
      });
    }),

    '/api/exchange/opt_my_account_balance': forMember<typeof api.getMyAccountBalances>(
      ({ member }) =>
        liveAccounts(member).map((account) => ({
          mt_type: account.mt_type,
          loginid: account.loginid,
          balance_usd: inDollars(book.balanceOf(account), account).toFixed(2),
        })),
    ),
  };
};
