import type * as api from '../../../src/core/api/ibInvitesApi';
import { within } from '../../book/flows';
import { SERVERS } from '../../book/servers';
import type { Member } from '../../broker';
import { GROUPS, keyOf, type OpenGroup } from '../../invitations';
import { createNetwork } from '../../network';
import { forMember, pageOf, Refusal, signedIn, type Family } from '../../reply';

import { lastOpeningOf } from './accounts';
import { boundsOf, isMeant, personOf, registeredAt, typeOf } from './people';

/** By the number of their tab. */
const LEVELS: Record<string, (level: number) => boolean> = {
  0: () => true,
  1: (level) => level === 1,
  2: (level) => level > 1,
};
const TYPES: Record<string, string> = { 1: 'agent', 2: 'direct' };

const recordOf = (group: OpenGroup): api.OpenGroup => ({
  tag: group.tag,
  invent_code: keyOf(group),
});

/** In which groups a broker's customers may open accounts. */
export const createIbOpenGroupHandlers: Family = (services) => {
  const { book, broker } = services;
  const network = createNetwork(services);
  const granted = new Map<Member, OpenGroup[]>();
  const groupsOf = (member: Member): OpenGroup[] => granted.get(member) ?? GROUPS.slice(0, 1);
  const parentOf = ({ parent_id }: Member) => broker.members.find(({ id }) => id === parent_id);

  /** An agent sees to their own customers. */
  const isSetBy = (member: Member, client: Member): boolean => {
    const parent = parentOf(client);
    return parent === member || parent?.userType !== 'agent';
  };

  return {
    /** All groups, or those of an account type on one server. */
    '/api/agent/group_item': forMember<
      typeof api.getMyGroupList,
      Partial<Parameters<typeof api.getMyGroupList>[0] & Parameters<typeof api.getMyGroupItem>[0]>
    >(({ body: { account_type, server_id, page, page_size = GROUPS.length } }) => {
      const found = GROUPS.filter(
        (group) =>
          (!server_id || group.server_id === Number(server_id)) &&
          (!account_type || group.account_type === account_type),
      );
      return pageOf(found, page, page_size).map(recordOf);
    }),
    '/api/pub/get_account_type': forMember<typeof api.getAccountType>(({ body }) =>
      Object.keys(SERVERS.find(({ id }) => id === Number(body.server_id))?.groups ?? {}),
    ),
    '/api/agent/agent_group_priv': (call) => signedIn(call).userType === 'agent',

    '/api/agent/open_group_list': forMember<typeof api.getOpenAccountList>(({ member, body }) => {
      const found = network
        .everybodyBelow(member)
        .filter(
          ({ client, level }) =>
            LEVELS[body.level]?.(level) &&
            (!body.user_type || typeOf(client) === TYPES[body.user_type]) &&
            isMeant(client, body.keyword) &&
            within(boundsOf(body), registeredAt(client)),
        );
      return {
        list: pageOf(found, body.page, body.page_size).map(({ client }) => ({
          id: client.id,
          member_id: client.id,
          realname: client.realname ?? '',
          userType: typeOf(client),
          email: client.email,
          parent_realname: parentOf(client)?.realname ?? '',
          create_time: Math.floor(registeredAt(client) / 1000),
          open_time: lastOpeningOf(book, client) ?? 0,
          tags: [...new Set(groupsOf(client).map(({ tag }) => tag))].join(','),
          set_able: isSetBy(member, client),
        })),
      };
    }),
    '/api/agent/open_group_item': forMember<typeof api.getOpenGroupList>(({ member, body }) => {
      personOf(network, member, body.member_id);
      return SERVERS.filter(({ real }) => real).map(({ id, title }) => ({
        exchange_name: title,
        group: GROUPS.filter(({ server_id }) => server_id === id).map(recordOf),
      }));
    }),
    '/api/agent/open_group_save': forMember<typeof api.getOpenGroupSave>(({ member, body }) => {
      const { client } = personOf(network, member, body.member_id);
      const groups = GROUPS.filter((group) => body.from_invent_code.includes(keyOf(group)));
      if (groups.length === 0 || !isSetBy(member, client)) {
        throw new Refusal(422, 'These groups cannot be set');
      }
      granted.set(client, groups);
    }),
  };
};
