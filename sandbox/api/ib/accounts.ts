import type * as api from '../../../src/core/api/ibCustomersApi';
import type { Book } from '../../book';
import { isManaged, type Account } from '../../book/records';
import { SERVERS } from '../../book/servers';
import type { Member } from '../../broker';
import { createNetwork } from '../../network';
import { forMember, pageOf, type Family } from '../../reply';
import { createWealth } from '../assets';
import { tagOf } from '../funding';

import { isMeant, isWithin, peopleOf, personOf } from './people';

/** In unix seconds: the past of some accounts is older than their record. */
const openingOf = (book: Book, account: Account): number => {
  const payments = book.movements(account).map(({ requestedAt }) => requestedAt);
  return Math.floor(Math.min(account.openedAt, ...payments) / 1000);
};

/** When somebody has last opened a live account. */
export const lastOpeningOf = (book: Book, member: Member): number | undefined =>
  book
    .accountsOf(member)
    .filter(({ real }) => real)
    .map((account) => openingOf(book, account))
    .sort((a, b) => b - a)[0];

/** What a broker's customers own. */
export const createIbAccountHandlers: Family = (services) => {
  const { book } = services;
  const network = createNetwork(services);
  const wealthOf = createWealth(services);
  const liveAccounts = (member: Member) => book.accountsOf(member).filter(({ real }) => real);

  return {
    '/api/agent/mt_list': forMember<typeof api.getMtList>(({ member, body }) => {
      const { keyword, level, page, page_size } = body;
      const rows = peopleOf(network, member)
        .filter((person) => isWithin(level, person))
        .flatMap(({ client }) =>
          liveAccounts(client)
            .filter(({ loginid }) => isMeant(client, keyword) || String(loginid) === keyword.trim())
            .map((account) => ({ client, account })),
        );
      return {
        list: pageOf(rows, page, page_size).map(({ client, account }) => ({
          uuid: `account-${account.id}`,
          realname: client.realname ?? '',
          member_id: client.id,
          balance: book.balanceOf(account).toFixed(2),
          currency: account.currency,
          tag: isManaged(account) ? 'pamm' : (tagOf(account) ?? 'common'),
          mt_type: account.mt_type,
          loginid: account.loginid,
          group: `${account.mt_type}-${account.open_account_type}-${account.currency}`,
          open_account_type: account.open_account_type,
          credit: book.creditOf(account).toFixed(2),
          status: account.isArchived ? 2 : 1,
          create_time: openingOf(book, account),
        })),
      };
    }),
    '/api/agent/get_junior_wallet_report': forMember<typeof api.getMemberAssets>(
      ({ member, body }) => {
        const wealth = wealthOf(personOf(network, member, body.member_id).client);
        return {
          total_amount: wealth.total.toFixed(2),
          wallet_amount: wealth.inWallet.toFixed(2),
          trade_amount: wealth.traded.toFixed(2),
          qel_amount: wealth.copied.toFixed(2),
          pamm_amount: wealth.invested.toFixed(2),
        };
      },
    ),
    '/api/agent/get_junior_mt_list': forMember<typeof api.getMemberMtAccounts>(
      ({ member, body }) => {
        const accounts = liveAccounts(personOf(network, member, body.member_id).client);
        return {
          data: pageOf(accounts, body.page, body.page_size).map((account) => ({
            account_name: account.account_name,
            mt_type: account.mt_type,
            loginid: account.loginid,
            open_account_type: account.open_account_type,
            currency: account.currency,
            balance: book.balanceOf(account).toFixed(2),
            real_exchange_name: SERVERS.find(({ id }) => id === account.server_id)?.title,
            create_time: openingOf(book, account),
          })),
        };
      },
    ),
  };
};
