import type { InviteUrlInfo } from '../src/core/api/memberReferralApi';

import { SERVERS } from './book/servers';
import type { Member } from './broker';
import { Refusal } from './reply';

/** A group in which customers open their accounts on a server. */
export interface OpenGroup {
  server_id: number;
  tag: string;
  account_type: string;
  /** With this letter begin the codes that members have from the start. */
  letter?: string;
}

/** Two servers share a name. */
export const GROUPS: OpenGroup[] = [
  { server_id: 101, tag: 'Standard', account_type: 'Standard', letter: 'S' },
  { server_id: 101, tag: 'Raw', account_type: 'Raw', letter: 'R' },
  { server_id: 101, tag: 'Coming soon', account_type: 'Standard' },
  { server_id: 101, tag: 'Cent', account_type: 'Cent' },
  { server_id: 101, tag: 'Islamic', account_type: 'Standard' },
  { server_id: 103, tag: 'Standard', account_type: 'Standard', letter: 'T' },
  { server_id: 103, tag: 'Partner/Plus', account_type: 'Standard', letter: 'P' },
  { server_id: 103, tag: 'VIP', account_type: 'Standard' },
];

/** Names a group in requests, whatever the codes that invite to it are called. */
export const keyOf = ({ server_id, tag }: OpenGroup): string => `${server_id}-${tag}`;

export interface Invitation {
  id: number;
  owner: Member;
  group: OpenGroup;
  code: string;
  /** Unix seconds. */
  createdAt: number;
  /** What members have from the start they can rename once. */
  isChangeable: boolean;
  isEnabled: boolean;
}

const CODE = /^(?=.*[a-z])(?=.*\d)[a-z\d]{6,16}$/i;

/** Stands on no server: who registers with it joins no group. */
const ownCodeOf = ({ id }: Member): string => `M${id}`;

/** With which codes members invite others. */
export function createInvitations(members: readonly Member[]) {
  const table = new Map<Member, Invitation[]>();
  const discreet = new Set<Member>();
  let lastId = 0;

  function of(owner: Member): Invitation[] {
    const known = table.get(owner);
    if (known) return known;
    const first = GROUPS.filter(({ letter }) => letter).map((group) => ({
      id: ++lastId,
      owner,
      group,
      code: `${group.letter}${owner.id}`,
      createdAt: Math.floor(Date.parse(`${owner.create_time}Z`) / 1000),
      isChangeable: true,
      isEnabled: true,
    }));
    table.set(owner, first);
    return first;
  }

  const find = (code: unknown) => members.flatMap(of).find((one) => one.code === code);
  const holderOf = (code: unknown) => members.find((member) => ownCodeOf(member) === code);

  function findOwn(owner: Member, code: string): Invitation {
    const found = of(owner).find((one) => one.code === code);
    if (!found) throw new Refusal(404, 'There is no such invitation code');
    return found;
  }

  function checkNew(code: string): void {
    if (!CODE.test(code)) throw new Refusal(422, 'Please enter 6 to 16 letters and numbers');
    if (find(code) ?? holderOf(code)) {
      throw new Refusal(422, 'This invitation code is already taken');
    }
  }

  return {
    /** The newest first. */
    of: (owner: Member): readonly Invitation[] => of(owner),
    create(owner: Member, group: OpenGroup, code: string): void {
      checkNew(code);
      of(owner).unshift({
        id: ++lastId,
        owner,
        group,
        code,
        createdAt: Math.floor(Date.now() / 1000),
        isChangeable: false,
        isEnabled: true,
      });
    },
    rename(owner: Member, code: string, newCode: string): void {
      const found = findOwn(owner, code);
      if (!found.isChangeable) throw new Refusal(422, 'This invitation code cannot be changed');
      checkNew(newCode);
      Object.assign(found, { code: newCode, isChangeable: false });
    },
    enable(owner: Member, code: string, isEnabled: boolean): void {
      findOwn(owner, code).isEnabled = isEnabled;
    },

    /** Who has given a visitor the code, if it still invites. */
    inviterOf(code: unknown): Member | undefined {
      const found = find(code);
      return found?.isEnabled ? found.owner : holderOf(code);
    },
    /** Whether visitors shall not see the codes of the one whose code it is. */
    isHidden(code: unknown): boolean {
      const owner = find(code)?.owner ?? holderOf(code);
      return owner !== undefined && discreet.has(owner);
    },
    isDiscreet: (owner: Member): boolean => discreet.has(owner),
    setDiscreet: (owner: Member, isDiscreet: boolean): void =>
      void (isDiscreet ? discreet.add(owner) : discreet.delete(owner)),

    /** What a member can invite others with. Some groups have no code. */
    linksOf: (member: Member): Omit<InviteUrlInfo, 'h5_urls'> => ({
      code: ownCodeOf(member),
      invite_list: SERVERS.filter(({ real }) => real).map(({ id, title }) => ({
        exchange_name: title,
        server_id: id,
        invite_info: GROUPS.filter(({ server_id }) => server_id === id).map((group) => ({
          tag: group.tag,
          code: of(member).find((one) => one.group === group && one.isEnabled)?.code ?? '',
        })),
      })),
    }),
  };
}

/** Who has invited a member, and who that one. */
export function invitersOf(members: readonly Member[], { parent_id }: Member): Member[] {
  const parent = members.find(({ id }) => id === parent_id);
  return parent ? [parent, ...invitersOf(members, parent)] : [];
}
