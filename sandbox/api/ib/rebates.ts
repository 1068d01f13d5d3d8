import type { Member } from '../../broker';
import { sum, type Earning, type Network, type Source } from '../../network';

import { peopleOf, type Person } from './people';

/** What a trade has earned somebody in a broker's network. */
export interface Rebate extends Earning {
  receiver: Person;
}

/** All that a broker and everybody below have earned, the newest first. */
export const rebatesOf = (network: Network, broker: Member): Rebate[] =>
  peopleOf(network, broker)
    .flatMap((receiver) =>
      network.earningsOf(receiver.client).map((earning) => ({ ...earning, receiver })),
    )
    .sort(({ deal: a }, { deal: b }) => b.closedAt - a.closedAt || b.id - a.id);

export const amountOf = (rebates: Pick<Earning, 'amount' | 'source'>[], source?: Source): number =>
  sum(
    rebates.filter((one) => source === undefined || one.source === source).map((one) => one.amount),
  );
