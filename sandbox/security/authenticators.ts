import { createHmac, randomBytes } from 'node:crypto';

import type { Member } from '../broker';
import { Refusal } from '../reply';

/** How secrets are written, five bits a character. */
const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';
/** Milliseconds for which a code holds. */
const PERIOD = 30_000;

const createSecret = (): string =>
  [...randomBytes(32)].map((byte) => ALPHABET[byte % ALPHABET.length]).join('');

function bytesOf(secret: string): Buffer {
  const bits = [...secret].map((char) => ALPHABET.indexOf(char).toString(2).padStart(5, '0'));
  return Buffer.from((bits.join('').match(/.{8}/g) ?? []).map((byte) => parseInt(byte, 2)));
}

/** What an authenticator app shows for a secret at a time, as RFC 6238 has it. */
export function authenticatorCode(secret: string, time = Date.now()): string {
  const counter = Buffer.alloc(8);
  counter.writeBigUInt64BE(BigInt(Math.floor(time / PERIOD)));
  const hash = createHmac('sha1', bytesOf(secret)).update(counter).digest();
  const offset = (hash.at(-1) ?? 0) & 0xf;
  return String((hash.readUInt32BE(offset) & 0x7fffffff) % 1_000_000).padStart(6, '0');
}

/** The phone's clock may be a little off, and a code is typed for a while. */
const isRight = (secret: string, code: unknown): boolean =>
  [-PERIOD, 0, PERIOD].some((shift) => authenticatorCode(secret, Date.now() + shift) === code);

export function createAuthenticators() {
  /** The secrets that members are about to type into their apps. */
  const offered = new Map<Member, string>();

  const check = (secret: string | undefined, code: unknown): void => {
    if (!secret || !isRight(secret, code)) throw new Refusal(20012, 'Wrong verification code');
  };

  return {
    offer(member: Member): string {
      const secret = createSecret();
      offered.set(member, secret);
      return secret;
    },

    /** Takes the secret that the member was offered last, once their app makes its codes. */
    bind(member: Member, secret: string, code: unknown): void {
      if (member.authenticatorSecret) {
        throw new Refusal(20040, 'An authenticator app is bound already');
      }
      if (offered.get(member) !== secret) throw new Refusal(20041, 'This secret key has expired');
      check(secret, code);
      offered.delete(member);
      member.authenticatorSecret = secret;
    },

    check: (member: Member, code: unknown): void => check(member.authenticatorSecret, code),
  };
}
