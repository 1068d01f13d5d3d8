import { isDeal } from './book/ledger';
import type { Deal } from './book/records';
import { createNetwork } from './network';
import type { Services } from './reply';

/** Pays members what trades below them earn, at the moment in which these are closed. */
export function payRebates(services: Pick<Services, 'broker' | 'book' | 'market'>): void {
  const { book, market } = services;
  const { earningsOn } = createNetwork(services);
  function pay(deal: Deal): void {
    for (const { receiver, amount } of earningsOn(deal)) {
      if (amount <= 0) continue;
      market.past.pay('rebate', deal.closedAt, amount, undefined, book.walletOf(receiver));
    }
  }
  book.deals().forEach(pay);
  book.onWrite((entry) => {
    if (isDeal(entry)) pay(entry);
  });
}
