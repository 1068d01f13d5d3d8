import { useLoaded } from '@/components/lists/useLoaded';
import { getInviteUrlNew } from '@/core/api/memberReferralApi';

import {
  findInviteGroup,
  inviteLink,
  readInviteServers,
  type InviteGroupKey,
} from './inviteGroups';

/** What the member invites others with: into the chosen group, or into the first where that is gone. */
export function useInvitation(chosen: InviteGroupKey | undefined) {
  const { data, status, reload } = useLoaded([], getInviteUrlNew);
  const servers = readInviteServers(data?.invite_list);
  const group = findInviteGroup(servers, chosen) ?? servers[0]?.groups[0];
  const code = group?.code ?? data?.code ?? '';
  return {
    list: data && data.invite_list,
    servers,
    group,
    code,
    link: inviteLink(data?.h5_urls ?? '', code),
    status,
    reload,
  };
}
