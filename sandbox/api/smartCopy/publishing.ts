import type * as pammApi from '../../../src/core/api/pammApi';
import type * as api from '../../../src/core/api/smartCopyPublisherApi';
import { SERVERS, type TradeServer } from '../../book/servers';
import { forMember, Refusal, type Family } from '../../reply';
import { checkShares, photoIdOf } from '../follow/context';

/** How this wing calls the groups that accounts are opened in. */
export const GROUPS: Record<string, string[] | undefined> = {
  STD: ['Standard', 'Cent'],
  ECN: ['Raw'],
};
const LEVERAGES = ['100', '500'];
/** Of signals, and of managed accounts. */
const CURRENCIES = { 9: ['USD', 'USC'], 10: ['USD', 'EUR', 'USC'] };
/** The most that all followers together may put in, in dollars. */
const CAPACITY = 50_000;

export function findServer(id: unknown): TradeServer {
  const server = SERVERS.find((one) => one.real && one.id === Number(id));
  if (!server) throw new Refusal(404, 'There is no such server');
  return server;
}

export const groupsOf = ({ groups }: TradeServer, type: string): string[] =>
  (GROUPS[type] ?? []).filter((name) => name in groups);

/** A new signal gets an account of its own. */
export const createSmartPublishingHandlers: Family = ({ book, smartCopying }) => ({
  '/api/follow1/mt_server_list': forMember<typeof api.getQelServers>(() =>
    SERVERS.filter(({ real }) => real).map(({ id, title }) => ({ id, name: title })),
  ),
  '/api/follow1/account_type_list': forMember<typeof api.getQelAccountChoices>(({ body }) => {
    const server = findServer(body.server_id);
    return {
      account_type_list: Object.keys(GROUPS).filter((type) => groupsOf(server, type).length > 0),
      leverage_list: LEVERAGES,
    };
  }),
  '/api/pamm/support_currency_list': forMember<typeof pammApi.getSupportCurrencyList>(
    ({ body }) => {
      const server = findServer(body.server_id);
      return groupsOf(server, body.account_type)
        .flatMap((name) => server.groups[name]!.currencies)
        .filter((currency) => CURRENCIES[body.type].includes(currency));
    },
  ),
  '/api/v2/follow1/settle_type_list': forMember<typeof api.getSettleTypeList>(() => ({
    days: {},
    months: {},
  })),

  '/api/follow1/publish': forMember<typeof api.publishQelSignal>(({ member, body }) => {
    const server = findServer(body.mt_server_id);
    const { settle_interval_type: type = 'months', settle_interval_value: value = 1 } = body;
    const group = groupsOf(server, body.account_type).find((name) =>
      server.groups[name]!.currencies.includes(body.currency_symbol),
    );
    if (!group || !LEVERAGES.includes(String(body.max_leverage))) {
      throw new Refusal(422, 'There is no such account to open');
    }
    if ((type !== 'days' && type !== 'months') || !(value >= 1)) {
      throw new Refusal(422, 'Please choose a settlement period');
    }
    const inviteRates = body.commission_value.map((level) => level.value);
    checkShares([body.share1_value, body.share2_value, ...inviteRates]);
    const photo = photoIdOf(body.profile_photo);
    const account = book.openAccount(member, {
      server_id: server.id,
      open_account_type: group,
      currency: body.currency_symbol,
      account_name: body.name,
    });
    Object.assign(account, { account_type: 9, leverage: body.max_leverage });
    smartCopying().publish({
      publisher: member,
      account,
      profile: {
        name: body.name,
        desc: body.description,
        photo,
        isOvert: body.is_overt === 1,
      },
      terms: {
        minimum_deposit: body.minimum_deposit,
        capacity: book.rates.convert(CAPACITY, 'USD', account.currency),
        performace_fee: body.performace_fee,
        share1_value: body.share1_value,
        share2_value: body.share2_value,
        inviteRates,
        settlement: { type, value },
      },
      isRecommended: false,
      createdAt: Date.now(),
    });
    return { loginid: account.loginid, mt_server_id: server.id };
  }),
});
