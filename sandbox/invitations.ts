import type { InviteUrlInfo } from '../src/core/api/memberReferralApi';

import { SERVERS } from './book/servers';
import type { Member } from './broker';

/** The groups of each server that members can invite to. One has no code yet. */
const GROUPS: Record<number, [tag: string, code: string][]> = {
  101: [
    ['Standard', 'S'],
    ['Raw', 'R'],
    ['Coming soon', ''],
  ],
  103: [
    ['Standard', 'T'],
    ['Partner/Plus', 'P'],
  ],
};

const codeOf = ({ id }: Member, group: string) => group && `${group}${id}`;

/** What every member can invite others with. */
export const invitationsOf = (member: Member): Omit<InviteUrlInfo, 'h5_urls'> => ({
  code: codeOf(member, 'M'),
  invite_list: SERVERS.filter(({ id }) => GROUPS[id]).map(({ id, title }) => ({
    exchange_name: title,
    server_id: id,
    invite_info: GROUPS[id]!.map(([tag, group]) => ({ tag, code: codeOf(member, group) })),
  })),
});

/** Who has given a visitor the code. */
export const inviterOf = (members: readonly Member[], code: unknown): Member | undefined =>
  members.find(({ id }) => /^[MSRTP](\d+)$/.exec(String(code))?.[1] === String(id));

/** Who has invited a member, and who that one. */
export function invitersOf(members: readonly Member[], { parent_id }: Member): Member[] {
  const parent = members.find(({ id }) => id === parent_id);
  return parent ? [parent, ...invitersOf(members, parent)] : [];
}
