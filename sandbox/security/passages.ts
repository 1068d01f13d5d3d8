import { randomUUID } from 'node:crypto';
import type { IncomingHttpHeaders } from 'node:http';

import type { PolicyStep, VerificationType } from '../../src/core/api/securityApi';
import type { Member } from '../broker';
import { Refusal } from '../reply';

import type { Device } from './devices';

/** A verification that a member goes through for one operation. */
export interface Passage {
  key: string;
  scene: string;
  member: Member;
  /** Where the member wants to do it. */
  device: Device;
  steps: PolicyStep[];
  passed: Set<VerificationType>;
  /** The main device is to decide, in place of the steps. */
  asksMainDevice: boolean;
  /** Names what a passkey was asked to sign. */
  optionsToken?: string;
  isApproved?: boolean;
}

/** A request that needs a verification. */
interface Protected {
  headers: IncomingHttpHeaders;
  member: Member;
}

const isOpen = ({ steps, passed, asksMainDevice, isApproved }: Passage): boolean =>
  asksMainDevice
    ? isApproved === true
    : steps.every(({ operator, conditions }) => {
        const has = ({ type }: { type: VerificationType }) => passed.has(type);
        return operator === 'OR' ? conditions.some(has) : conditions.every(has);
      });

/** `onDone` hears of each operation that a verification has let through. */
export function createPassages(onDone: (call: Protected, scene: string) => void) {
  const passages = new Map<string, Passage>();

  /** Refuses whoever has not been verified for the operation. */
  function check({ headers, member }: Protected, scene: string): Passage {
    const passage = passages.get(String(headers.passagekey));
    if (!passage || passage.scene !== scene || passage.member !== member || !isOpen(passage)) {
      throw new Refusal(20021, 'Please verify first');
    }
    return passage;
  }

  return {
    begin(details: Omit<Passage, 'key' | 'passed'>): Passage {
      const passage = { ...details, key: randomUUID(), passed: new Set<VerificationType>() };
      passages.set(passage.key, passage);
      return passage;
    },

    find: (key: unknown): Passage | undefined => passages.get(String(key)),

    check,

    /**
     * Lets the one request through for which the member was verified. What it changes may still
     * fail: only a success spends the verification.
     */
    redeem<Result>(call: Protected, scene: string, change: () => Result): Result {
      const { key } = check(call, scene);
      const spend = () => {
        passages.delete(key);
        onDone(call, scene);
      };
      const result = change();
      if (result instanceof Promise) void result.then(spend, () => {});
      else spend();
      return result;
    },
  };
}
