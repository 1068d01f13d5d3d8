import type { Member } from '../../broker';
import { statusOf } from '../../copying/records';
import { Refusal } from '../../reply';
import type { SmartCopying } from '../../smartCopying';
import { uuidOf, type SmartCopy, type SmartSignal } from '../../smartCopying/records';

/** -1 cancelled, 1 published, 2 under review, 3 rejected. */
export const auditStatusOf = (signal: SmartSignal): number =>
  ({ [-1]: -1, 0: 2, 2: 3, 9: 1 })[statusOf(signal)];

export function findSignal({ signals }: SmartCopying, uuid: unknown): SmartSignal {
  const signal = signals.find((one) => uuidOf(one) === uuid);
  if (!signal) throw new Refusal(404, 'There is no such signal');
  return signal;
}

/** Nobody but its publisher may touch a signal. */
export function findOwnSignal(copying: SmartCopying, member: Member, uuid: unknown): SmartSignal {
  const signal = findSignal(copying, uuid);
  if (signal.publisher !== member) throw new Refusal(404, 'There is no such signal');
  return signal;
}

export function findCopy({ copies }: SmartCopying, member: Member, id: unknown): SmartCopy {
  const copy = copies.find((one) => one.member === member && one.id === Number(id));
  if (!copy) throw new Refusal(404, 'There is no such copy');
  return copy;
}

/** The latest copy that a member has of a signal: where requests name no other, they mean this one. */
export function latestCopy(
  { copies }: SmartCopying,
  member: Member,
  uuid: unknown,
): SmartCopy | undefined {
  return copies.findLast((one) => one.member === member && uuidOf(one.signal) === uuid);
}
