import type * as api from '../../src/core/api/accountApi';
import type * as memberApi from '../../src/core/api/memberApi';
import { VISITOR_SERVER } from '../../src/core/trading/constants';
import type { TradingAccountRecord } from '../../src/core/trading/types';
import type { Account } from '../book/records';
import { SERVERS } from '../book/servers';
import type { Member } from '../broker';
import { GATEWAY_PATH } from '../gateway';
import type { Market } from '../market';
import { SERVER_OFFSET } from '../market/clock';
import { forAnyone, forMember, Refusal, signedIn, type Family } from '../reply';

/** What the codes for members are for, by their type. */
const PURPOSES: Record<number, string> = {
  20: 'trading password',
  21: 'read-only password',
  28: 'synchronise',
};

const PASSWORD = /^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)(?=.*[!@#$%^&*()_+\-=[\]{};':\\,.<>/?"|]).{8,15}$/;

/** An account as the lists show it. */
export function accountRecord(market: Market, account: Account): TradingAccountRecord {
  const { BALANCE, CREDIT, EQUITY, MARGIN_FREE } = market.figuresOf(account);
  const server = SERVERS.find(({ id }) => id === account.server_id);
  const { leverages = [account.leverage] } = server?.groups[account.open_account_type] ?? {};
  return {
    id: account.id,
    ext_id: account.ext_id,
    loginid: account.loginid,
    account_name: account.account_name,
    name: account.account_name,
    real: account.real,
    status: account.isArchived ? 2 : 1,
    default: account.isCurrent ? 1 : 0,
    mt_type: account.mt_type,
    ver: account.mt_type.slice(2),
    open_account_type: account.open_account_type,
    account_type: account.account_type,
    is_single: account.is_single,
    is_follow: account.is_follow,
    balance: BALANCE,
    equity: EQUITY,
    margin_free: MARGIN_FREE,
    unrealized_pl: market.profitOf(account),
    credit: CREDIT,
    bonus_credit: CREDIT,
    bonus_non_loss_credit: 0,
    leverage: account.leverage,
    max_leverage: Math.max(...leverages),
    currency: account.currency,
    server_id: account.server_id,
    server_name: account.server_name,
    real_exchange_name: server?.title ?? account.server_name,
  };
}

export const createAccountHandlers: Family = ({ broker, book, market }) => {
  function setPassword(
    member: Member,
    body: Parameters<typeof api.setAccountPasswd>[0],
    field: keyof Account['passwords'],
    purpose: string | undefined,
  ): void {
    const account = book.findAccount(member, body);
    if (!PASSWORD.test(body.password)) throw new Refusal(20006, 'This password is not allowed');
    broker.codes.redeem(member.email, String(purpose), body.code);
    account.passwords[field] = body.password;
  }

  return {
    '/api/exchange/get_default_account': forAnyone<typeof api.getDefaultAccount>((call) => {
      const { headers } = call;
      // A visitor has no token. One that has run out is no visitor's.
      const member = headers.authorization ? signedIn(call) : undefined;
      const account = member && book.currentAccount(member);
      const figures = account && market.figuresOf(account);
      return {
        loginid: account?.loginid ?? 0,
        server_id: account?.server_id ?? 0,
        server_name: account?.server_name ?? VISITOR_SERVER,
        mt_type: account?.mt_type ?? '',
        currency: account?.currency,
        real: account?.real ?? 0,
        account_name: account?.account_name,
        balance: figures?.BALANCE ?? 0,
        credit: figures?.CREDIT ?? 0,
        equity: figures?.EQUITY ?? 0,
        margin: figures?.MARGIN ?? 0,
        margin_free: figures?.MARGIN_FREE ?? 0,
        server_host: `ws://${headers.host}${GATEWAY_PATH}`,
        server_offset_seconds: SERVER_OFFSET,
      };
    }),

    '/api/exchange/opt_my_account': forMember<typeof api.getOptMyAccount>(({ member, body }) =>
      book
        .accountsOf(member)
        .filter(({ real }) => body.type !== 'live' || real)
        .map((account) => accountRecord(market, account))
        .reverse(),
    ),
    '/api/exchange/switch': forMember<typeof api.switchDefaultAccount>(({ member, body }) => {
      const next = book
        .accountsOf(member)
        .find(({ ext_id, isArchived }) => ext_id === Number(body.id) && !isArchived);
      if (!next) throw new Refusal(404, 'There is no such account');
      book.makeCurrent(next);
      return 1;
    }),

    '/api/exchange/update_account_name': forMember<typeof api.updateAccountName>(
      ({ member, body }) => {
        book.findAccount(member, body).account_name = body.name;
      },
    ),
    '/api/exchange/archive_account': forMember<typeof api.archiveAccount>(({ member, body }) => {
      const account = book.findAccount(member, body);
      if (body.opt === 'archive' && market.hasOrders(account)) {
        throw new Refusal(422, 'Please close all orders of this account first');
      }
      book.archive(account, body.opt === 'archive');
    }),
    '/api/member/mock_mt_recharge': forMember<typeof api.mockMtRecharge>(({ member, body }) => {
      if (!(body.amount > 0)) throw new Refusal(422, 'Please enter a valid amount');
      book.topUp(book.findAccount(member, body), body.amount);
    }),
    '/api/cash/get_withdraw_userinfo': forMember<typeof api.getWithdrawUserInfo>(
      ({ member, body }) => {
        const account = book.findAccount(member, body);
        return { show_tip: market.hasOrders(account), ext_id: account.ext_id };
      },
    ),

    '/api/member/get_code': forMember<typeof memberApi.getMemberCode>(({ member, body, say }) => {
      const purpose = PURPOSES[body.type];
      if (!purpose) throw new Refusal(400, 'Unknown type of code');
      broker.codes.send(member.email, purpose);
      say('The code has been sent to your e-mail');
    }),
    '/api/exchange/set_account_passwd': forMember<typeof api.setAccountPasswd>(({ member, body }) =>
      setPassword(member, body, 'trading', PURPOSES[20]),
    ),
    '/api/exchange/set_readonly_passwd': forMember<typeof api.setReadonlyPasswd>(
      ({ member, body }) => setPassword(member, body, 'readOnly', PURPOSES[21]),
    ),
  };
};
