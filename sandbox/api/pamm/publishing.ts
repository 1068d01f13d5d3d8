/*
 * Serves the forms with which a member publishes a PAMM product and changes it later. The list
 * handlers give the choices for servers, account types, leverages, settlement cycles and pictures.
 * Publishing looks up the server and the account group, checks the cycle and the shares, then
 * opens an account and publishes the product on it. Changes reach only the name, the description
 * and the photo.
 */
import type * as api from '../../../src/core/api/pammPublishApi';
import { SERVERS } from '../../book/servers';
import type { Cycle } from '../../pamm/records';
import { forMember, Refusal, type Family, type Services } from '../../reply';
import { checkShares, photoIdOf, picturesOf } from '../follow/context';
import { findServer, GROUPS, groupsOf } from '../smartCopy/publishing';

import { findOwnProduct } from './context';

/**
 * Typed by Cycle, so the compiler asks for an entry here when a cycle is added. The same keys are
 * the list sent to members and the check on what they choose.
 */
const CYCLES: Record<Cycle, object> = { days: {}, weeks: {}, months: {}, month_end: {} };
const isCycle = (type: string): type is Cycle => type in CYCLES;

/** The most that all investors together may put in, in dollars. */
const CAPACITY = 100_000;

/**
 * Both edit routes use this handler. It takes pamm uncalled and calls it per request; the terms of
 * the product are not passed on, so they stay as published.
 */
const changing = (pamm: Services['pamm']) =>
  forMember<typeof api.editPamm>(({ member, body }) =>
    pamm().changeProfile(findOwnProduct(pamm(), member, body.uuid), {
      name: body.name,
      desc: body.description,
      photo: photoIdOf(body.profile_photo),
    }),
  );

/** A new product gets an account of its own. */
export const createPammPublishingHandlers: Family = ({ book, pamm }) => ({
  '/api/pamm/mt_server_list': forMember<typeof api.getPammServerList>(() =>
    Object.fromEntries(
      SERVERS.filter(({ real }) => real).map(({ id, title }, index) => [
        index + 1,
        { id, name: title },
      ]),
    ),
  ),
  '/api/pamm/account_type_list': forMember<typeof api.getPammServerParams>(({ body }) => {
    const server = findServer(body.server_id);
    // Leverages are gathered from all groups of the server, whatever their account type, so the
    // same one may come several times.
    const leverages = Object.values(server.groups).flatMap((group) => group.leverages);
    // Account types without a group on this server are left out. The leverages need a numeric
    // comparison, because the default one goes by text and would put 100 before 50: 500, 100, 100
    // and 50 become 50, 100 and 500.
    return {
      account_type_list: Object.keys(GROUPS).filter((type) => groupsOf(server, type).length > 0),
      leverage_list: [...new Set(leverages)].sort((a, b) => a - b).map(String),
    };
  }),
  '/api/v2/pamm/settle_type_list': forMember<typeof api.getPammSettleTypeList>(() => ({
    ...CYCLES,
  })),
  '/api/pamm/pamm_pic_list': forMember<typeof api.getPammPictures>(({ headers: { host } }) => ({
    list: picturesOf(host),
  })),

  '/api/v2/pamm/publish': forMember<typeof api.publishPamm>(({ member, body }) => {
    const server = findServer(body.mt_server_id);
    // Takes the first group of this account type that offers the currency.
    const group = groupsOf(server, body.account_type).find((name) =>
      server.groups[name]!.currencies.includes(body.currency_symbol),
    );
    if (!group) throw new Refusal(422, 'There is no such account to open');
    const cycle = body.settle_interval_type;
    if (!isCycle(cycle)) throw new Refusal(422, 'Please choose a settlement period');
    // Levels that were left empty do not come.
    const rateOf = (level: number): number =>
      body.commission_value.find((one) => Number(one.level) === level)?.value ?? 0;
    // The highest level decides the length of the list. The 0 keeps the length valid when no level
    // was sent, as Math.max of nothing is -Infinity.
    const levels = Math.max(0, ...body.commission_value.map(({ level }) => Number(level)));
    // Index 0 holds level 1. Levels 1 and 3 with values 10 and 5 give 10, 0 and 5, so a gap does
    // not move later levels up.
    const inviteRates = Array.from({ length: levels }, (_, index) => rateOf(index + 1));
    checkShares([body.share1_value, body.share2_value, ...inviteRates]);
    const photo = photoIdOf(body.profile_photo);
    // The account is opened only after the refusals above, so a request they turn down leaves no
    // account without a product.
    const account = book.openAccount(member, {
      server_id: server.id,
      open_account_type: group,
      currency: body.currency_symbol,
      account_name: body.name,
    });
    account.leverage = body.max_leverage;
    // The capacity is set in dollars but stored in the currency of the account, like the amounts
    // it is kept with.
    pamm().publish({
      publisher: member,
      isOwnJudge: true,
      account,
      profile: { name: body.name, desc: body.description, photo },
      terms: {
        performace_fee: body.performace_fee,
        management_fee: body.management_fee,
        share1_value: body.share1_value,
        share2_value: body.share2_value,
        inviteRates,
        cycle,
        minimum_deposit: body.minimum_deposit,
        capacity: book.rates.convert(CAPACITY, 'USD', account.currency),
      },
      isOvert: body.is_overt === 1,
      showsTrades: body.trade_visible_status === 1,
      createdAt: Date.now(),
    });
  }),

  '/api/pamm/edit_my_pub': changing(pamm),
  '/api/v2/pamm/edit_pamm': changing(pamm),
});
