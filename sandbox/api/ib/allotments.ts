import type * as api from '../../../src/core/api/ibInvitesApi';
import { within } from '../../book/flows';
import type { State } from '../../book/records';
import { GROUPS, keyOf } from '../../invitations';
import { DAY } from '../../market/clock';
import { createNetwork } from '../../network';
import { forMember, pageOf, Refusal, type Family } from '../../reply';

import { boundsOf, isMeant, personOf } from './people';

/** A wish to let a member invite into more groups. */
interface Application {
  id: number;
  memberId: number;
  /** Their names. */
  groups: string[];
  state: State;
  askedAt: number;
  decidedAt?: number;
  remark: string;
}

const STATUSES = { waiting: 0, refused: -1, done: 9 };

/** What has been decided before, so many days ago. */
const PAST: [memberId: number, days: number, state: State, groups: string[], remark?: string][] = [
  [1101, 30, 'done', ['Standard', 'Raw', 'Cent', 'Islamic', 'Partner/Plus', 'VIP']],
  [1114, 21, 'done', ['Standard', 'Cent']],
  [1132, 12, 'refused', ['VIP', 'Raw'], 'Too few customers,Please apply again next month'],
  [1104, 6, 'done', ['Raw']],
];

/** Into which groups a broker's customers may invite others. */
export const createIbAllotmentHandlers: Family = (services) => {
  const { book, market } = services;
  const network = createNetwork(services);

  /** The newest first. */
  const applications = PAST.map(([memberId, days, state, groups, remark = '']): Application => {
    const askedAt = market.start - days * DAY;
    return {
      id: memberId * 10,
      memberId,
      groups,
      state,
      askedAt,
      decidedAt: askedAt + DAY,
      remark,
    };
  }).sort((a, b) => b.askedAt - a.askedAt);

  /** A clerk looks at every application by itself. */
  function submit(application: Application): void {
    Object.assign(application, { state: 'waiting', askedAt: Date.now(), remark: '' });
    const { memberId } = application;
    const review = book.openCase({ memberId, kind: 'openGroups' }, (state) => {
      const remark = review.reason ?? '';
      Object.assign(application, { state, remark, decidedAt: Date.now() });
    });
  }

  return {
    '/api/agent/member_item': forMember<typeof api.getMyMemberList>(({ member, body }) => {
      const found = network
        .everybodyBelow(member)
        .filter(({ client }) => isMeant(client, body.search));
      return {
        list: pageOf(found, body.page, body.page_size).map(({ client }) => ({
          member_id: client.id,
          nickname: client.nickname ?? '',
          email: client.email,
        })),
      };
    }),

    '/api/agent/member_group': forMember<typeof api.getMemberGroupList>(({ member, body }) => {
      const found = network
        .everybodyBelow(member)
        .filter(({ client }) => isMeant(client, body.keyword))
        .map(({ client }) => {
          const approved = applications.filter(
            ({ memberId, state }) => memberId === client.id && state === 'done',
          );
          const groups = new Set(approved.flatMap((one) => one.groups));
          const updatedAt = Math.max(0, ...approved.map(({ decidedAt = 0 }) => decidedAt));
          return { client, groups, updatedAt };
        })
        .filter(({ updatedAt }) => within(boundsOf(body), updatedAt))
        .sort((a, b) => b.updatedAt - a.updatedAt);
      return {
        list: pageOf(found, body.page, body.page_size).map(({ client, groups, updatedAt }) => ({
          member_id: client.id,
          nickname: client.nickname ?? '',
          email: client.email,
          agent_remark: [...groups].join(','),
          updated_at: Math.floor(updatedAt / 1000),
        })),
      };
    }),

    '/api/agent/apply_group_list': forMember<typeof api.getAlletRecordList>(({ member, body }) => {
      const people = network.everybodyBelow(member);
      const found = applications.flatMap((application) => {
        const person = people.find(({ client }) => client.id === application.memberId);
        const isFound =
          person &&
          isMeant(person.client, body.keyword) &&
          within(boundsOf(body), application.askedAt);
        return isFound ? { ...application, client: person.client } : [];
      });
      return {
        list: pageOf(found, body.page, body.page_size).map(
          ({ id, client, groups, state, askedAt, remark }) => ({
            id,
            name: client.nickname || (client.realname ?? ''),
            member_id: client.id,
            email: client.email,
            apply_group: groups.join(','),
            status: STATUSES[state],
            create_time: Math.floor(askedAt / 1000),
            content: remark,
          }),
        ),
      };
    }),
    '/api/agent/apply_group': forMember<typeof api.applyGroup>(({ member, body }) => {
      const groups = GROUPS.filter((group) => body.apply_group.includes(keyOf(group)));
      if (groups.length === 0) throw new Refusal(422, 'Please select open groups');
      const clients = body.member_id.map((id) => personOf(network, member, id).client);
      for (const { id: memberId } of clients) {
        const application: Application = {
          id: Math.max(...applications.map(({ id }) => id)) + 1,
          memberId,
          groups: [...new Set(groups.map(({ tag }) => tag))],
          state: 'waiting',
          askedAt: 0,
          remark: '',
        };
        submit(application);
        applications.unshift(application);
      }
    }),
    '/api/agent/apply_group_reset': forMember<typeof api.getApplyReset>(({ member, body }) => {
      const application = applications.find(({ id }) => id === Number(body.id));
      if (application?.state !== 'refused') {
        throw new Refusal(422, 'Only a rejected application can be made again');
      }
      personOf(network, member, application.memberId);
      submit(application);
    }),
  };
};
