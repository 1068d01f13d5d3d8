import type { IncomingHttpHeaders } from 'node:http';

import type { FollowFamily } from '../src/core/api/followSignalsApi';
import type { ApiEnvelope } from '../src/core/http/envelope';

import type { Agreements } from './agreements';
import type { Book } from './book';
import type { Broker, Member } from './broker';
import type { Copying } from './copying';
import type { DeviceSocket } from './deviceSocket';
import type { Faults } from './faults';
import type { Market } from './market';
import type { Pamm } from './pamm';
import type { SmartCopying } from './smartCopying';

/** What the sandbox is made of. */
export interface Services {
  broker: Broker;
  book: Book;
  market: Market;
  /** One for both families, whose pasts are written when they are first asked for. */
  copying: (family?: FollowFamily) => Copying;
  pamm: () => Pamm;
  smartCopying: () => SmartCopying;
  faults: Faults;
  deviceSocket: DeviceSocket;
  agreements: Agreements;
}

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

export interface Call<Body = Record<string, unknown>> {
  /** Who is signed in, if anybody. */
  member?: Member;
  body: Body;
  raw: Buffer;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  /** The message of a successful reply, where the app shows it. */
  say: (message: string) => void;
}

/** Answers a path: what it returns becomes the `data` of a successful reply. */
export type Handler = (call: Call) => unknown;

/** Creates the answers of one family of endpoints, with the state that is theirs alone. */
export type Family = (services: Services) => Record<string, Handler>;

/** A request function of the app. */
type Request = (...args: never[]) => Promise<ApiEnvelope>;

type DataOf<Asked extends Request> = Awaited<ReturnType<Asked>>['data'];
/** Where the app reads nothing of a reply, there is nothing to send. */
type Answer<Data> = unknown extends Data ? void : Data | Unlike<Data>;
/** Servers number some lists, write names as keys and flags as numbers, and have a null for what is missing. */
type Unlike<Data> =
  | (Data extends readonly (infer Row)[] ? Record<number, Row> : never)
  | (Data extends string[] ? Record<string, unknown> : never)
  | (Data extends boolean ? number : never)
  | (undefined extends Data ? null : never);
type BodyOf<Asked extends Request> = Parameters<Asked>[0] extends object
  ? Parameters<Asked>[0]
  : Record<string, unknown>;

type MemberCall<Body> = Call<Body> & { member: Member };

/** The member of a call that needs one; an unknown or expired token is told to renew itself. */
export function signedIn({ member }: Pick<Call, 'member'>): Member {
  if (!member) throw new Refusal(401, 'Please log in');
  return member;
}

/** Answers a request function of the app, for visitors too. `Body` is what it sends when that is not its argument. */
export const forAnyone =
  <Asked extends Request, Body = BodyOf<Asked>>(
    answer: (call: Call<Body>) => Answer<DataOf<Asked>> | Promise<Answer<DataOf<Asked>>>,
  ): Handler =>
  (call) =>
    answer(call as Call<Body>);

/** The same for members alone. */
export const forMember =
  <Asked extends Request, Body = BodyOf<Asked>>(
    answer: (call: MemberCall<Body>) => Answer<DataOf<Asked>> | Promise<Answer<DataOf<Asked>>>,
  ): Handler =>
  (call) =>
    answer({ ...call, member: signedIn(call) } as MemberCall<Body>);

/** A page of a list, by the numbers that the request names. */
export function pageOf<Row>(list: Row[], page: unknown = 1, size: unknown = 15): Row[] {
  const start = (Number(page) - 1) * Number(size);
  return list.slice(start, start + Number(size));
}
