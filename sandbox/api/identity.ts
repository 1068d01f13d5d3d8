import { randomUUID } from 'node:crypto';

import type * as api from '../../src/core/api/identityApi';
import type { Member } from '../broker';
import { forMember, Refusal, type Family } from '../reply';
import { verificationPage, type VerificationOutcome } from '../verificationPage';

const STATUS = { waiting: 1, refused: -1, done: 9 };
const PAGE = '/sandbox/verification';
/** Address verification: its form leads on to the outside page. */
const ADDRESS = 5;

/** What the outside service reads from a document. */
const SCANNED = { card_type: 'Passport', idno: 'DEMO123456', idcard_period: '2031-05-17' };

const recordId = (step: number) => `record-${step}`;

export const createIdentityHandlers: Family = ({ book }) => {
  /** The outside verifications that were begun. */
  const links = new Map<string, { member: Member; step: number }>();

  function stepOf(member: Member, id: unknown) {
    const found = book
      .identitySteps(member)
      .find(({ form }) => [String(form.id), recordId(form.id)].includes(String(id)));
    if (!found) throw new Refusal(404, 'There is no such step');
    return found;
  }

  function begin(member: Member, step: number, host = ''): api.KycPage {
    const id = randomUUID();
    links.set(id, { member, step });
    return { url: `http://${host}${PAGE}?id=${id}` };
  }

  return {
    '/api/kyc/myinfo': forMember<typeof api.serverKycInfo>(({ member }) =>
      book.identitySteps(member).map(({ form, handedIn }) => {
        const { state, reason = '', openedAt = 0, decidedAt = openedAt } = handedIn?.review ?? {};
        return {
          ...form,
          mydetail: {
            kyc_id: recordId(form.id),
            kyc_status: state ? STATUS[state] : 0,
            kyc_content: handedIn?.content ?? {},
            kyc_replay: reason,
            kyc_create_time: Math.floor(decidedAt / 1000),
          },
        };
      }),
    ),
    '/api/kyc/saveinfo': forMember<typeof api.saveKycInfo>(({ member, body, headers }) => {
      const { id, stash: _, ...content } = body;
      const { form, handedIn } = stepOf(member, id);
      if (handedIn && handedIn.review.state !== 'refused') {
        throw new Refusal(422, 'This step has been submitted already');
      }
      book.submitIdentity(member, form.id, content);
      return form.form_type === ADDRESS ? begin(member, form.id, headers.host) : {};
    }),
    '/api/kyc/kyc_link': forMember<typeof api.getKycLink>(({ member, body, headers }) =>
      begin(member, stepOf(member, body.kyc_id).form.id, headers.host),
    ),
    [PAGE]: ({ query }) => Buffer.from(verificationPage(query.get('id') ?? '')),
    [`${PAGE}/done`]: ({ body }) => {
      const link = links.get(String(body.id));
      if (!link) throw new Refusal(404, 'There is no such verification');
      links.delete(String(body.id));
      const { handedIn } = stepOf(link.member, link.step);
      const review =
        handedIn?.review.state === 'waiting'
          ? handedIn.review
          : book.submitIdentity(link.member, link.step, handedIn?.content ?? SCANNED);
      const outcome = body.outcome as VerificationOutcome;
      if (outcome !== 'waiting') {
        book.decide(review.id, outcome, outcome === 'refused' ? 'The document is blurred.' : '');
      }
    },
  };
};
