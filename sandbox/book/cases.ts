import type { Case, Verdict } from './records';

/** How long a clerk takes when no test decides. */
const PATIENCE = 5000;

/** What waits for a clerk. */
export function createCases(now: () => number) {
  const cases: Case[] = [];
  const effects = new Map<Case, (verdict: Verdict) => void>();
  let isHeld = false;

  /** The member reads the reason. */
  function decide(id: number, verdict: Verdict, reason?: string): void {
    const found = cases.find((one) => one.id === id);
    if (found?.state !== 'waiting') throw new Error(`No case ${id} is waiting`);
    Object.assign(found, { state: verdict, decidedAt: now(), reason });
    effects.get(found)?.(verdict);
  }

  return {
    cases: cases as readonly Case[],
    /** `onDecided` is what the verdict changes. */
    openCase(
      details: Pick<Case, 'memberId' | 'kind'>,
      onDecided: (verdict: Verdict) => void = () => {},
    ): Case {
      const opened: Case = {
        ...details,
        id: cases.length + 1,
        state: 'waiting',
        openedAt: now(),
      };
      cases.push(opened);
      effects.set(opened, onDecided);
      return opened;
    },
    decide,
    /** Approves what has waited long enough. */
    work(): void {
      if (isHeld) return;
      for (const { id, state, openedAt } of cases) {
        if (state === 'waiting' && openedAt + PATIENCE <= now()) decide(id, 'done');
      }
    },
    /** Leaves everything to `decide`. */
    hold(): void {
      isHeld = true;
    },
  };
}
