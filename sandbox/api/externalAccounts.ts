import type * as api from '../../src/core/api/accountApi';
import type { Account } from '../book/records';
import { EXCHANGES } from '../book/servers';
import type { Member } from '../broker';
import { forMember, Refusal, type Family } from '../reply';

import { accountRecord } from './accounts';

/** What an account has at its own broker when it is bound. */
const FOUND_MONEY = 5000;

export const createExternalAccountHandlers: Family = ({ broker, book, market }) => {
  function find(member: Member, isMeant: (account: Account) => boolean): Account {
    const account = book.externalAccountsOf(member).find(isMeant);
    if (!account) throw new Refusal(404, 'There is no such account');
    return account;
  }

  return {
    '/api/exchange/index': forMember<typeof api.getExchangeList>(({ body }) =>
      EXCHANGES.filter(({ name }) => name.toLowerCase().includes(body.keyword.toLowerCase())),
    ),
    '/api/exchange/ext_my_account': forMember<typeof api.getExchangeMyAccount>(({ member }) =>
      book
        .externalAccountsOf(member)
        .map((account) => ({
          ...accountRecord(market, account),
          online: account.isOnline ? 1 : 0,
          signal_id: 0,
          reload_account: 1,
        }))
        .reverse(),
    ),
    '/api/exchange/bind_login': forMember<typeof api.bindLogin>(({ member, body }) => {
      const exchange = EXCHANGES.find(({ id }) => id === Number(body.exchange_id));
      const loginid = Number(body.loginid);
      if (!exchange || !/^[1-9]\d*$/.test(body.loginid)) {
        throw new Refusal(422, 'Wrong account or password');
      }
      const isBound = book
        .externalAccountsOf(member)
        .some((one) => one.loginid === loginid && one.server_id === exchange.id);
      if (isBound) throw new Refusal(422, 'This account is bound already');
      const account = book.bindAccount(member, {
        loginid,
        server_id: exchange.id,
        server_name: exchange.name,
        mt_type: exchange.type,
        account_name: body.nickname,
      });
      account.passwords.trading = body.password;
      book.topUp(account, FOUND_MONEY);
    }),
    '/api/exchange/update_bindlogin_password': forMember<typeof api.changeBindLoginPassword>(
      ({ member, body }) => {
        const account = find(
          member,
          ({ loginid, server_name }) =>
            loginid === Number(body.loginid) && server_name === body.exchange_name,
        );
        broker.codes.redeem(member.email, 'synchronise', body.code);
        account.passwords.trading = body.password;
      },
    ),
    '/api/exchange/get_ext_server_list': forMember<typeof api.getExtServerListes>(() => [
      { label: 'London', value: 1 },
      { label: 'Singapore', value: 2 },
    ]),
    '/api/exchange/reload_account': forMember<typeof api.reloadAccount>(({ member, body }) => {
      find(member, ({ id }) => id === Number(body.id)).isOnline = true;
      return 1;
    }),
    '/api/exchange/delete_account': forMember<typeof api.deleteAccount>(({ member, body }) => {
      find(member, ({ id }) => id === Number(body.id)).isArchived = true;
    }),
  };
};
