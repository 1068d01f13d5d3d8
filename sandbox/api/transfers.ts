import type * as api from '../../src/core/api/transferApi';
import type { Account } from '../book/records';
import type { Member } from '../broker';
import { forMember, Refusal, type Family } from '../reply';

export const createTransferHandlers: Family = ({ broker, book, market }) => {
  /** Where money can be transferred to: live accounts in use, and the wallet, which has no server. */
  const accountsOf = (member: Member): Account[] => [
    book.walletOf(member),
    ...book.accountsOf(member).filter(({ real, isArchived }) => real && !isArchived),
  ];

  function accountOf(member: Member, loginid: unknown, server_id: unknown = 0): Account {
    const found = accountsOf(member).find(
      (account) => account.loginid === Number(loginid) && account.server_id === Number(server_id),
    );
    if (!found) throw new Refusal(422, 'There is no such account');
    return found;
  }

  function memberWith(email: string, sender: Member): Member {
    const found = broker.members.find((member) => member.email === email.toLowerCase());
    if (!found || found === sender) throw new Refusal(422, 'There is no such member');
    return found;
  }

  return {
    '/api/cash/transfer_receiver': forMember<typeof api.findTransferReceiver>(
      ({ member, body }) => {
        const receiver = memberWith(body.email, member);
        const account = accountsOf(receiver).find(
          ({ loginid }) => String(loginid) === body.account,
        );
        if (!account) throw new Refusal(422, 'This member has no such account');
        const { loginid, server_id, server_name, mt_type, currency } = account;
        if (!server_id) return { loginid, type: 'wallet', currency };
        return { loginid, server_id, server_name, type: mt_type, currency };
      },
    ),
    '/api/cash/transfer': forMember<typeof api.transferMoney>(({ member, body }) => {
      broker.fundPasswords.check(member, body.password);
      const receiver = body.to_email === undefined ? member : memberWith(body.to_email, member);
      const from = accountOf(member, body.from_loginid, body.from_server_id);
      const to = accountOf(receiver, body.to_loginid, body.to_server_id);
      if (from === to) throw new Refusal(422, 'Please choose another account');
      if (market.hasOrders(from)) throw new Refusal(422, 'Please close all orders first');
      if (receiver !== member && book.payoutBlockOf(member)) {
        throw new Refusal(422, 'Transfers to other members are not possible yet');
      }
      const rate = book.rates.quoted(member, from.currency, to.currency);
      book.transfer(from, to, Number(body.amount), { rate });
    }),
  };
};
