import type * as api from '../../../src/core/api/ibInvitesApi';
import { within } from '../../book/flows';
import { SERVERS } from '../../book/servers';
import { GROUPS, keyOf } from '../../invitations';
import { forMember, pageOf, Refusal, type Family } from '../../reply';

import { boundsOf, holds } from './people';

/** With which codes a broker invites customers, and into which groups. */
export const createIbInviteCodeHandlers: Family = ({ broker: { invitations } }) => ({
  '/api/agent/get_invite_code_list': forMember<typeof api.getInviteList>(
    ({ member, body, headers }) => {
      const found = invitations
        .of(member)
        .filter(
          ({ group, code, createdAt }) =>
            [group.tag, code].some((text) => holds(text, body.keyword)) &&
            within(boundsOf(body), createdAt * 1000),
        );
      const page = `${headers.origin ?? `http://${headers.host}`}/login/register`;
      return {
        list: pageOf(found, body.page, body.page_size).map(
          ({ id, group, code, createdAt, isEnabled, isChangeable }) => ({
            id,
            tag: group.tag,
            create_time: createdAt,
            account_type: group.account_type,
            mt_name: SERVERS.find((server) => server.id === group.server_id)?.title ?? '',
            url: `${page}?ref=${code}`,
            code,
            config_status: isEnabled ? 1 : 0,
            changeable: isChangeable ? 1 : 0,
          }),
        ),
      };
    },
  ),
  '/api/agent/create_my_code': forMember<typeof api.createMyCode>(({ member, body }) => {
    const group = GROUPS.find((one) => keyOf(one) === body.group);
    if (!group) throw new Refusal(404, 'There is no such group');
    invitations.create(member, group, body.code);
  }),
  '/api/agent/change_my_code': forMember<typeof api.changeMyCode>(({ member, body }) =>
    invitations.rename(member, body.code, body.newCode),
  ),
  '/api/agent/change_invite_code_status': forMember<typeof api.changeInviteCodeStatus>(
    ({ member, body }) => invitations.enable(member, body.invent_code, body.status === 1),
  ),
  '/api/agent/get_share_setting': forMember<typeof api.getShareSetting>(({ member }) => ({
    hidden_share: invitations.isDiscreet(member) ? 1 : 0,
  })),
  '/api/agent/share_setting': forMember<typeof api.getSettingInviteCode>(({ member, body }) =>
    invitations.setDiscreet(member, body.hidden_share === 1),
  ),
});
