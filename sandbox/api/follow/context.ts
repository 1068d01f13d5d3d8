import type { FollowFamily } from '../../../src/core/api/followSignalsApi';
import type { ProfilePicture } from '../../../src/core/api/signalProfileApi';
import { avatarAddress, AVATARS } from '../../avatars';
import type { AccountName } from '../../book/accounts';
import type { Account } from '../../book/records';
import type { Member } from '../../broker';
import type { Copying } from '../../copying';
import type { Period } from '../../copying/figures';
import { PICTURES, type Copy, type Signal } from '../../copying/records';
import { coverAddress } from '../../editorial';
import { Refusal, type Handler, type Services } from '../../reply';

/** What the two products that copy between accounts answer alike, each for its own signals. */
export type FollowHandlers = (services: Services, family: FollowFamily) => Record<string, Handler>;

/** The member's account of this name. Across brokers those bound from others serve as well. */
export function findAccount(
  { book }: Pick<Services, 'book'>,
  family: FollowFamily,
  member: Member,
  named: { loginid: unknown; server_name: unknown },
): Account {
  const external =
    family === 'follow2' &&
    book
      .externalAccountsOf(member)
      .find(
        ({ loginid, server_name }) =>
          loginid === Number(named.loginid) && server_name === named.server_name,
      );
  return external || book.findAccount(member, named as AccountName);
}

export const seconds = (time: number): number => Math.floor(time / 1000);

export const hundredths = (lots: number): number => Math.round(lots * 100);

/** Bounds in unix seconds, both inclusive. */
export const periodOf = (bounds: { start_time?: unknown; end_time?: unknown }): Period => ({
  start: (Number(bounds.start_time) || 0) * 1000,
  end: bounds.end_time ? (Number(bounds.end_time) + 1) * 1000 : Infinity,
});

export const isWithin = ({ start, end }: Period, time: number): boolean =>
  time >= start && time < end;

export const photoOf = ({ profile }: Pick<Signal, 'profile'>, host?: string): string =>
  coverAddress(host, profile.photo);

/** All that publications can choose from. */
export const picturesOf = (host?: string): ProfilePicture[] =>
  Array.from({ length: PICTURES }, (_, index) => ({
    id: index + 1,
    url: coverAddress(host, index + 1),
  }));

/** Of a picture that the app has chosen from the list. */
export function photoIdOf(address: string): number {
  const id = Number(new URL(address, 'http://sandbox').searchParams.get('id'));
  if (!(id >= 1 && id <= PICTURES)) throw new Refusal(422, 'Please choose a picture');
  return id;
}

/** Publishers cannot give away more than they get. Rates are percent. */
export function checkShares(rates: (number | string | undefined)[]): void {
  if (rates.reduce<number>((total, rate) => total + Number(rate ?? 0), 0) > 100) {
    throw new Refusal(422, 'The shares come to more than 100%');
  }
}

export const avatarOf = ({ id, avatar }: Member, host?: string): string =>
  avatar || avatarAddress(host, 1 + (id % AVATARS.length));

export const versionOf = ({ mt_type }: { mt_type: string }): number => Number(mt_type.slice(2));

export function findSignal({ signals }: Copying, id: unknown): Signal {
  const signal = signals.find((one) => one.id === Number(id));
  if (!signal) throw new Refusal(404, 'There is no such signal');
  return signal;
}

/** Nobody but its publisher may touch a signal. */
export function findOwnSignal(copying: Copying, member: Member, id: unknown): Signal {
  const signal = findSignal(copying, id);
  if (signal.publisher !== member) throw new Refusal(404, 'There is no such signal');
  return signal;
}

export function findCopy(copying: Copying, member: Member, id: unknown): Copy {
  const copy = copying.copiesOf(member).find((one) => one.id === Number(id));
  if (!copy) throw new Refusal(404, 'There is no such copy');
  return copy;
}
