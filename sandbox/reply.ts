import type { IncomingHttpHeaders } from 'node:http';

import type { Broker, Member } from './broker';
import type { DeviceSocket } from './deviceSocket';
import type { Faults } from './faults';
import type { Market } from './market';

/** A reply with a code other than 200. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message: string,
    readonly data?: unknown,
  ) {
    super(message);
  }
}

export interface Call {
  broker: Broker;
  faults: Faults;
  market: Market;
  deviceSocket: DeviceSocket;
  /** Who is signed in, if anybody. */
  member?: Member;
  body: Record<string, unknown>;
  raw: Buffer;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
}

/** Answers a path: what it returns becomes the `data` of a successful reply. */
export type Handler = (call: Call) => unknown;

/** The member of a call that needs one; an unknown or expired token is told to renew itself. */
export function signedIn({ member }: Call): Member {
  if (!member) throw new Refusal(401, 'Please log in');
  return member;
}

/** A page of a list, by the numbers that the request names. */
export function pageOf<Row>(list: Row[], page: unknown = 1, size: unknown = 15): Row[] {
  const start = (Number(page) - 1) * Number(size);
  return list.slice(start, start + Number(size));
}
