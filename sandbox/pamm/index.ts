import { Decimal } from 'decimal.js';

import type { Member } from '../broker';
import { statusOf } from '../copying/records';
import { createReviews } from '../copying/reviews';
import type { Market } from '../market';

import { createApplications } from './applications';
import { createHoldings } from './holdings';
import { isInvestment, type Product } from './records';

/** So many changes of a profile in so many days. */
export const EDIT_RATE = { days: 365, times: 3 };

/** Accounts that members trade for others, and the money of those who have invested. */
export function createPamm(market: Market) {
  const { book } = market;
  const products: Product[] = [];
  let lastId = 4000;
  const holdings = createHoldings(market);
  const applications = createApplications(market, holdings);
  const reviews = createReviews(book, undefined, EDIT_RATE);

  const productsOf = (member: Member): Product[] =>
    products.filter(({ publisher }) => publisher === member);

  return {
    products: products as readonly Product[],
    ...holdings,
    ...applications,
    changeProfile: reviews.changeProfile,

    publish(
      details: Omit<Product, 'id' | 'uuid' | 'review' | 'changes' | 'signers' | 'closedAt'>,
    ): Product {
      details.account.account_type = 10;
      const id = ++lastId;
      const product: Product = {
        ...details,
        id,
        uuid: `P${id}`,
        review: reviews.open(details),
        changes: [],
        signers: new Set(),
      };
      products.push(product);
      return product;
    },

    /** Nobody has invested yet. */
    withdraw(product: Product): void {
      products.splice(products.indexOf(product), 1);
      product.account.isArchived = true;
    },

    /** Whoever waits gets an answer, and all get their money. */
    close(product: Product, closedAt?: number): void {
      const { account, publisher } = product;
      for (const { TICKET } of market.positionsOf(account)) market.closePosition(account, TICKET);
      const time = closedAt ?? Date.now();
      for (const application of applications.waitingFor(product)) {
        if (isInvestment(application)) {
          applications.decide(application, 'refused', 'The product has been closed', time);
        } else applications.decide(application, 'done', '', time);
      }
      for (const holding of holdings.holdings) {
        if (holding.product !== product || holding.closedAt) continue;
        applications.release(holding, book.walletOf(holding.member), time);
      }
      product.closedAt = time;
      const own = book.balanceOf(account, time);
      if (own > 0) {
        market.past.pay('redemption', time, own, account, book.walletOf(publisher));
      }
    },

    /** What is theirs of all products, or waits to be invested, in dollars. */
    moneyOf(member: Member): number {
      const worthIn = ({ account }: Product, amount: Decimal.Value): number =>
        book.rates.convert(amount, account.currency, 'USD');
      const held = holdings
        .holdingsOf(member)
        .map((holding) => worthIn(holding.product, holdings.valueOf(holding)));
      const managed = productsOf(member).map((product) => {
        const others = holdings.holdings.filter((holding) => holding.product === product);
        const { EQUITY } = market.figuresOf(product.account);
        return worthIn(
          product,
          others.reduce(
            (own, holding) => own.minus(holdings.valueOf(holding)),
            new Decimal(EQUITY),
          ),
        );
      });
      return Decimal.sum(book.onItsWay(member, 'investment'), ...held, ...managed).toNumber();
    },

    isOpen: (product: Product): boolean => statusOf(product) === 9,
    productsOf,
  };
}

export type Pamm = ReturnType<typeof createPamm>;
