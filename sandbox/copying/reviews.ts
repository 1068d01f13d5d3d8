import type { InformationAudit } from '../../src/core/api/signalProfileApi';
import type { Book } from '../book';
import type { Account, Case } from '../book/records';
import type { Member } from '../broker';
import { DAY } from '../market/clock';
import { Refusal } from '../reply';

import { statusOf } from './records';

/** So many changes of a profile in so many days. */
export const EDIT_RATE = { days: 180, times: 1 };

/** Something to copy, with what it says of itself. */
interface Published<Profile> {
  publisher: Member;
  account: Account;
  profile: Profile;
  closedAt?: number;
  /** Of the publication. */
  review: Case;
  /** A new profile that is not live yet. */
  change?: { profile: Profile; review: Case };
  /** When the profile was changed. */
  changes: number[];
}

/** The review of a change, as publishers hear of it. */
export const auditOf = ({ change }: Pick<Published<unknown>, 'change'>) =>
  change &&
  ({
    audit_status: change.review.state === 'refused' ? 3 : 1,
    submit_scenario: 2,
    refuse_reason: change.review.reason ?? '',
  } satisfies InformationAudit);

/** Lets clerks see what is published before anybody else does. */
export function createReviews(
  book: Book,
  onDecided: (publication: { account: Account }) => void = () => {},
  editRate = EDIT_RATE,
) {
  const open = (publication: Pick<Published<unknown>, 'publisher' | 'account'>): Case =>
    book.openCase({ memberId: publication.publisher.id, kind: 'signal' }, () =>
      onDecided(publication),
    );

  return {
    open,

    /** What is live stays as it is until a clerk has seen the change; what was rejected is seen anew. */
    changeProfile<Profile>(signal: Published<Profile>, profile: Profile): void {
      const status = statusOf(signal);
      if (status === -1) throw new Refusal(422, 'This signal has ended');
      if (status !== 9) {
        signal.profile = profile;
        if (status === 2) signal.review = open(signal);
        return;
      }
      if (signal.change?.review.state === 'waiting') {
        throw new Refusal(422, 'Your last change is still under review');
      }
      const since = Date.now() - editRate.days * DAY;
      if (signal.changes.filter((time) => time > since).length >= editRate.times) {
        throw new Refusal(422, 'This signal cannot be changed again yet');
      }
      const member = { memberId: signal.publisher.id };
      const review = book.openCase({ ...member, kind: 'signalProfile' }, (verdict) => {
        // It may have been withdrawn.
        if (verdict !== 'done' || signal.change?.review !== review) return;
        signal.profile = profile;
        signal.change = undefined;
        signal.changes.push(Date.now());
      });
      signal.change = { profile, review };
    },
  };
}
