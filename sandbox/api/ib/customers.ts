import { Decimal } from 'decimal.js';

import type * as api from '../../../src/core/api/ibCustomersApi';
import { countryList } from '../../../src/core/countries/countryList';
import { within, type Bounds } from '../../book/flows';
import type { Member } from '../../broker';
import { DAY } from '../../market/clock';
import { createNetwork } from '../../network';
import { forMember, pageOf, Refusal, type Family } from '../../reply';

import { paymentsOf, totalOf } from './payments';
import { holds, personOf, registeredAt, typeOf, type Person } from './people';

const REJECTED = -1;
const TO_BE_SIGNED = 0;
const SIGNED = 1;
const APPROVED = 9;

/** Customers whose wish to become a broker has been heard before. */
const APPLICATIONS: [id: number, status: number][] = [
  [1103, REJECTED],
  [1107, SIGNED],
  [1111, TO_BE_SIGNED],
  [1113, REJECTED],
];

const codeOf = (country?: string): string | undefined =>
  countryList.find(({ en }) => en === country)?.short;

/** A broker's customers: who they are, and who is below them. */
export const createIbCustomerHandlers: Family = (services) => {
  const { book } = services;
  const network = createNetwork(services);
  const applications = new Map(APPLICATIONS);

  const statusOf = (client: Member): number | null =>
    typeOf(client) === 'agent' ? APPROVED : (applications.get(client.id) ?? null);

  function hasTraded({ id }: Member, bounds: Bounds): boolean {
    return book
      .deals()
      .some(
        ({ account, closedAt }) =>
          account.memberId === id && account.real === 1 && within(bounds, closedAt),
      );
  }

  function hasDeposited({ id }: Member, status: number): boolean {
    const deposits = paymentsOf(book, 'deposit').filter(
      ({ memberId, movement }) => memberId === id && movement.state === 'done',
    );
    if (status === 3) {
      return !deposits.some(({ movement }) => movement.requestedAt > Date.now() - 30 * DAY);
    }
    return deposits.length > 0 === (status === 1);
  }

  function findCustomers(broker: Member, query: api.MyCustomersQuery): Person[] {
    const { loginid, search_id, search_name = '', search_email = '', country, user_type } = query;
    const { ib_status, kyc_status, deposit_status, register_time, last_trade_time } = query;
    return network
      .everybodyBelow(broker)
      .filter(
        ({ client }) =>
          (!loginid || book.accountsOf(client).some((account) => account.loginid === loginid)) &&
          (!search_id || String(client.id) === search_id) &&
          [client.realname, client.nickname].some((name) => holds(name, search_name)) &&
          holds(client.email, search_email) &&
          (!country || codeOf(client.country) === country) &&
          (!user_type || typeOf(client) === user_type) &&
          (ib_status === undefined || statusOf(client) === ib_status) &&
          (!kyc_status || (book.identityOf(client) === 'done') === (kyc_status === 9)) &&
          (!deposit_status || hasDeposited(client, deposit_status)) &&
          (!register_time || within(register_time, registeredAt(client))) &&
          (!last_trade_time || hasTraded(client, last_trade_time)),
      );
  }

  const recordOf = ({ client, level }: Person): api.IbCustomer => ({
    member_id: client.id,
    uuid: `member-${client.id}`,
    user_type: typeOf(client),
    realname: client.realname ?? '',
    nickname: client.nickname ?? '',
    email: client.email,
    level,
    sub_member_nums: network.broughtBy([client]).length,
    ib_status: statusOf(client),
    parent_id: client.parent_id,
  });

  /** Who stands between a broker and somebody below, nearest to the broker first. */
  function lineTo(broker: Member, person: Person): Person[] {
    if (person.level <= 1) return [person];
    return [...lineTo(broker, personOf(network, broker, person.client.parent_id)), person];
  }

  return {
    '/api/agent/my_members_all': forMember<typeof api.getMyMembersAll>(({ member, body }) => {
      const found = findCustomers(member, body);
      return { list: pageOf(found, body.page, body.page_size).map(recordOf), total: found.length };
    }),
    /** All figures are those of the customers that the same filters find. */
    '/api/agent/my_members_static': forMember<typeof api.getMyMembersStatic>(({ member, body }) => {
      const ids = new Set(findCustomers(member, body).map(({ client }) => client.id));
      const [deposits = [], withdrawals = []] = (['deposit', 'withdrawal'] as const).map((kind) =>
        paymentsOf(book, kind).filter(
          ({ memberId, movement }) => ids.has(memberId) && movement.state === 'done',
        ),
      );
      const deposited = totalOf(deposits);
      return {
        mt_new: ids.size,
        mt_new_deposit: new Set(deposits.map(({ memberId }) => memberId)).size,
        deposit_amount: deposited,
        deposit_net: new Decimal(deposited).minus(totalOf(withdrawals)).toFixed(2),
      };
    }),
    '/api/agent/commission_permission': forMember<typeof api.getCommPermission>(({ member }) => ({
      status: member.userType === 'agent',
    })),
    '/api/agent/look_member_info': forMember<typeof api.lookMemberInfo>(
      ({ member, body }) => personOf(network, member, body.member_id).client.email,
    ),
    '/api/agent/apply_ib': forMember<typeof api.applyIb>(({ member, body }) => {
      const { client, level } = personOf(network, member, body.member_id);
      const status = statusOf(client);
      if (level !== 1 || (status !== null && status !== REJECTED)) {
        throw new Refusal(422, 'This customer cannot be assigned as agent');
      }
      applications.set(client.id, TO_BE_SIGNED);
    }),

    '/api/v2/agent/member_level_num': forMember<typeof api.getMemberLevelTotalApi>(
      ({ member, body }) => {
        const { client, level } = personOf(network, member, body.member_id);
        const below = network.levelsOf(client).filter(({ length }) => length > 0);
        return { level_num: level + below.length, level_now: level };
      },
    ),
    /** Above somebody stand those who have brought them, below are their own customers. */
    '/api/v2/agent/member_level_list': forMember<typeof api.getMemberLevelListApi>(
      ({ member, body }) => {
        const person = personOf(network, member, body.member_id);
        const below = network
          .everybodyBelow(person.client)
          .map(({ client, level }) => ({ client, level: person.level + level }));
        const people = [...lineTo(member, person), ...below].filter(
          ({ level }) => level === body.level,
        );
        return {
          list: pageOf(people, body.page, body.page_size).map(({ client, level }) => ({
            member_id: client.id,
            username: client.nickname || client.realname || client.email,
            level,
            userType: typeOf(client),
            sub_member_nums: network.broughtBy([client]).length,
          })),
        };
      },
    ),
    '/api/agent/my_members': forMember<typeof api.getMemberList>(({ member, body }) => {
      const { client } = personOf(network, member, body.member_id);
      return {
        list: pageOf(network.broughtBy([client]), body.page, body.page_size).map((one) => ({
          member_id: one.id,
          nickname: one.nickname ?? '',
          user_type: typeOf(one),
          sub_member_nums: network.broughtBy([one]).length,
          commission_button: typeOf(one) === 'agent',
        })),
      };
    }),
  };
};
