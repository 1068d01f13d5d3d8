import type { InviteUrlInfo } from '@/core/api/memberReferralApi';
import type { Id } from '@/core/api/shapes';
import { appendUrlParam } from '@/core/links';

/** What tells a group from all others: two servers may share a tag. */
export interface InviteGroupKey {
  server_id: Id;
  tag: string;
}

export interface InviteGroup extends InviteGroupKey {
  /** As members read it: the server and the tag. */
  name: string;
  /** Who registers with it joins the group. */
  code: string;
}

export interface InviteServer {
  server_id: Id;
  exchange_name: string;
  groups: InviteGroup[];
}

/** A group without a code invites for nobody and is left out; its server stays. */
export const readInviteServers = (
  list: InviteUrlInfo['invite_list'] | null | undefined,
): InviteServer[] =>
  (list ?? []).map(({ server_id, exchange_name, invite_info }) => ({
    server_id,
    exchange_name: exchange_name ?? '',
    groups: invite_info
      .filter(({ code }) => code)
      .map(({ tag, code }) => ({ server_id, tag, code, name: `${exchange_name ?? ''}/${tag}` })),
  }));

/** Finds a group again. Where only its name is known, the whole name counts before the tag in it. */
export function findInviteGroup(
  servers: readonly InviteServer[],
  wanted: InviteGroupKey | string | undefined,
): InviteGroup | undefined {
  const groups = servers.flatMap((server) => server.groups);
  if (!wanted) return undefined;
  if (typeof wanted !== 'string') {
    const { server_id, tag } = wanted;
    return groups.find((group) => group.server_id === server_id && group.tag === tag);
  }
  const tag = wanted.slice(wanted.lastIndexOf('/') + 1);
  return groups.find(({ name }) => name === wanted) ?? groups.find((group) => group.tag === tag);
}

/** The landing address with the code in place of a query of its own. */
export const inviteLink = (landingAddress: string, code: string): string =>
  appendUrlParam(landingAddress.split('?')[0], code, 'ref');
