import type { Member } from '../broker';
import { Refusal } from '../reply';

const TRIES = 4;
const LOCK = 5 * 60_000;

/** What stands between a signed-in phone in the wrong hands and the member's money. */
export function createFundPasswords() {
  const states = new Map<Member, { wrong: number; lockedUntil: number }>();

  return {
    /** Lets the member's own password pass. Too many others lock it for a while. */
    check(member: Member, password: unknown): void {
      const state = states.get(member) ?? { wrong: 0, lockedUntil: 0 };
      states.set(member, state);
      if (!member.fundPassword) throw new Refusal(20023, 'Please set a fund password first');
      const isRight = password === member.fundPassword;
      if (state.lockedUntil <= Date.now()) {
        state.wrong = isRight ? 0 : state.wrong + 1;
        if (isRight) return;
        if (state.wrong < TRIES) throw new Refusal(10219, 'Wrong fund password');
        Object.assign(state, { wrong: 0, lockedUntil: Date.now() + LOCK });
      }
      const left_time = (state.lockedUntil - Date.now()) / 1000;
      throw new Refusal(10220, 'The fund password is locked', { left_time });
    },
  };
}
