import type * as api from '../../src/core/api/accountApi';
import { SERVERS } from '../book/servers';
import { forMember, Refusal, type Family } from '../reply';

/** What a demo account begins with, in its currency. */
const PLAY_MONEY = 10_000;
/** How many accounts a member may have on one server. The first demo member begins with some ten. */
const LIMIT = 20;
/** This server mails its answer, and says so with a code of its own. */
const SLOW_SERVER = 103;

/** Of the partner who has invited a member. */
const INVITATION_GROUPS = [
  { tag: 'Partner Standard', invent_code: 'PSTD' },
  { tag: 'Partner Plus', invent_code: 'PPLUS' },
];

const groupsOf = (server_id: unknown) =>
  SERVERS.find(({ id }) => id === Number(server_id))?.groups ?? {};

export const createAccountOpeningHandlers: Family = ({ book }) => ({
  '/api/exchange/open_mt_serverlist': forMember<typeof api.serverlist>(() =>
    SERVERS.map(({ id, name, real }) => ({
      id,
      mt_name: name,
      real,
      default_open_svr: SERVERS.find((server) => server.real === real)?.id === id ? 1 : 0,
    })),
  ),
  '/api/pub/open_mt_get_account_type': forMember<typeof api.getAccountType>(({ body }) =>
    Object.keys(groupsOf(body.server_id)),
  ),
  '/api/exchange/open_mt_grouplist': forMember<typeof api.getOpenMtGroupList>(({ member }) =>
    member.parent_id ? INVITATION_GROUPS : [],
  ),
  '/api/pub/open_mt_get_account_currency': forMember<typeof api.getAccountCurrency>(({ body }) => {
    const currencies = groupsOf(body.server_id)[body.account_type]?.currencies ?? [];
    // Those of an invitation group come on top, also when the server has them already.
    return body.invent_code ? [...currencies, ...currencies.slice(0, 1)] : currencies;
  }),
  '/api/pub/get_leverage': forMember<typeof api.getLeverage>(({ body }) => {
    const groups = groupsOf(body.server_id);
    const wanted = body.account_type ? [groups[body.account_type]] : Object.values(groups);
    return [...new Set(wanted.flatMap((group) => group?.leverages ?? []))].map(String);
  }),

  '/api/member/apply_account': forMember<typeof api.applyAccount>(({ member, body, say }) => {
    const own = book.accountsOf(member);
    const isLive = SERVERS.some(({ id, real }) => id === body.server_id && real);
    if (isLive && !book.firstDeposit(member)) {
      throw new Refusal(10524, 'Your first deposit opens a live account');
    }
    if (isLive && own.some(({ real }) => real) && book.identityOf(member) !== 'done') {
      throw new Refusal(10514, 'Please complete your profile first');
    }
    if (own.filter(({ server_id }) => server_id === body.server_id).length >= LIMIT) {
      throw new Refusal(10215, `You can have ${LIMIT} accounts on this server`);
    }
    const account = book.openAccount(member, {
      server_id: body.server_id,
      account_name: body.nickname,
      open_account_type: body.applytype,
      currency: body.account_currency,
      leverage: Number(body.leverage),
    });
    if (!isLive) book.topUp(account, PLAY_MONEY);
    const data = {
      accountNumber: account.loginid,
      accountNickname: account.account_name,
      open_account_type: account.open_account_type,
      currency: account.currency,
      leverage: account.leverage,
      server_id: account.server_id,
    };
    const message = 'The password of your new account is on its way to your e-mail';
    if (body.server_id === SLOW_SERVER) throw new Refusal(10513, message, data);
    say(message);
    return data;
  }),
});
