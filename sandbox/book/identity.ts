import type { Member } from '../broker';

import type { createCases } from './cases';
import { identityForms } from './identitySteps';
import type { Case, State } from './records';

/** What a member has handed in for a step, and the clerk's case about it. */
interface HandedIn {
  content: Record<string, unknown>;
  review: Case;
}

/** How far members have come with their identity, step by step. */
export function createIdentity(cases: ReturnType<typeof createCases>) {
  const records = new Map<string, HandedIn>();
  const keyOf = (member: Member, step: number) => `${member.id}/${step}`;

  const identitySteps = (member: Member) =>
    identityForms(member).map((form) => ({ form, handedIn: records.get(keyOf(member, form.id)) }));

  function submitIdentity(member: Member, step: number, content: HandedIn['content'] = {}): Case {
    const review = cases.openCase({ memberId: member.id, kind: 'identity' });
    records.set(keyOf(member, step), { content, review });
    return review;
  }

  return {
    identitySteps,
    submitIdentity,
    /** Of all steps together; nothing while one of them has never been submitted. */
    identityOf(member: Member): State | undefined {
      const states = identitySteps(member).map(({ handedIn }) => handedIn?.review.state);
      if (states.includes(undefined)) return undefined;
      return (['refused', 'waiting'] as const).find((state) => states.includes(state)) ?? 'done';
    },
    /** Approves a member who has been with the broker for long. */
    verifyIdentity(member: Member): void {
      const { first_name = member.nickname, last_name = '', country, phone } = member;
      const content = {
        first_name,
        last_name,
        birthday: '1990-05-17',
        country,
        phone,
        Country_Residence: country,
        address: '1 Example Street',
        has_traded: 'Yes',
        card_type: 'Passport',
        idno: 'DEMO123456',
        idcard_period: '2031-05-17',
      };
      for (const { id } of identityForms(member)) {
        cases.decide(submitIdentity(member, id, content).id, 'done');
      }
    },
  };
}
