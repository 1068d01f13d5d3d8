import type { MemberType } from '../../../src/core/api/ibCustomersApi';
import type { TimeBound } from '../../../src/core/api/shapes';
import type { Bounds } from '../../book/flows';
import type { Member } from '../../broker';
import type { Network } from '../../network';
import { Refusal } from '../../reply';

/** Somebody in a broker's network: 1 came through the broker, 0 is the broker. */
export interface Person {
  client: Member;
  level: number;
}

export const typeOf = ({ userType }: Member): MemberType =>
  userType === 'agent' ? 'agent' : 'direct';

/** A broker with everybody below. */
export const peopleOf = (network: Network, broker: Member): Person[] => [
  { client: broker, level: 0 },
  ...network.everybodyBelow(broker),
];

/** Nobody sees the members of others. */
export function personOf(network: Network, broker: Member, id: unknown): Person {
  const found = peopleOf(network, broker).find(({ client }) => client.id === Number(id));
  if (!found) throw new Refusal(404, 'This is no customer of yours');
  return found;
}

const SCOPES: ((level: number) => boolean)[] = [
  () => true,
  (level) => level === 0,
  (level) => level === 1,
  (level) => level > 0,
];

/** Whose records a list asks for: 0 all, 1 the broker's own, 2 direct customers', 3 everybody's below. */
export const isWithin = (scope: unknown, { level }: Person): boolean =>
  SCOPES[Number(scope)]?.(level) ?? false;

export const holds = (text: unknown, wanted: string): boolean =>
  String(text ?? '')
    .toLowerCase()
    .includes(wanted.trim().toLowerCase());

/** Whether a keyword means somebody: by their number, or by a part of their names or address. */
export const isMeant = ({ id, realname, nickname, email }: Member, keyword = ''): boolean =>
  String(id) === keyword.trim() || [realname, nickname, email].some((text) => holds(text, keyword));

export const registeredAt = ({ create_time }: Member): number => Date.parse(`${create_time}Z`);

/** The period of a search; screens differ in how they leave a side open. */
export const boundsOf = (query: { start_time: TimeBound; end_time: TimeBound }): Bounds => ({
  start_time: query.start_time ?? '',
  end_time: query.end_time ?? '',
});
