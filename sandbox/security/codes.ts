import { randomInt } from 'node:crypto';

import { Refusal } from '../reply';

export interface SentCode {
  to: string;
  /** What the code is for: the scene of a verification, "register" … */
  purpose: string;
  code: string;
  /** Milliseconds since 1970. */
  time: number;
}

const COOLDOWN = 60_000;
const LIFETIME = 10 * 60_000;

/** One-time codes. They arrive on the page of codes and in the log. */
export function createCodes(log: (line: string) => void) {
  /** Newest first. */
  const sent: SentCode[] = [];
  const find = (to: string, purpose: string) =>
    sent.find((code) => code.to === to && code.purpose === purpose);

  return {
    sent: sent as readonly SentCode[],

    send(to: string, purpose: string): void {
      const wait = (find(to, purpose)?.time ?? 0) + COOLDOWN - Date.now();
      if (wait > 0) {
        const sy_get_code_time = Math.ceil(wait / 1000);
        throw new Refusal(20014, 'A code was sent a moment ago', { sy_get_code_time });
      }
      const code = String(randomInt(1_000_000)).padStart(6, '0');
      sent.unshift({ to, purpose, code, time: Date.now() });
      log(`code ${code} for ${to} (${purpose})`);
    },

    /** Takes the latest code, which then cannot be used again. */
    redeem(to: string, purpose: string, code: unknown): void {
      const latest = find(to, purpose);
      if (!latest || latest.code !== code) throw new Refusal(20012, 'Wrong verification code');
      if (latest.time + LIFETIME < Date.now()) {
        throw new Refusal(20013, 'The verification code has expired');
      }
      sent.splice(sent.indexOf(latest), 1);
    },
  };
}
