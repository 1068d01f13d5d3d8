import type { Account, Movement, Verdict } from '../book/records';
import type { Market } from '../market';
import { Refusal } from '../reply';

import type { Holdings } from './holdings';
import { APPLICATION, isInvestment, type Application, type Holding, type Product } from './records';

type Details = Omit<Application, 'id' | 'state' | 'decidedAt' | 'remark'>;

/** What investors ask for, until a clerk or the manager has decided. */
export function createApplications({ book, freeMoneyOf, start }: Market, held: Holdings) {
  const applications: Application[] = [];
  /** Money that has left its account. */
  const movements = new Map<Application, Movement>();

  const waitingFor = (product: Product): Application[] =>
    applications.filter((one) => one.product === product && one.state === 'waiting');

  /** Full redemptions are settled first, so that only then it is known what they bring. */
  function payOut(application: Application, holding: Holding, time: number): void {
    const isPart = application.type === APPLICATION.REDEMPTION;
    if (!isPart) held.settle(holding, time);
    const value = held.valueOf(holding, time);
    application.amount = isPart ? Math.min(application.amount, value) : value;
    application.converted = held.payOut(holding, application.amount, application.account, time);
  }

  function decide(
    application: Application,
    verdict: Verdict,
    remark = '',
    time = Date.now(),
  ): void {
    const { holding } = application;
    Object.assign(application, { state: verdict, decidedAt: time, remark });
    const movement = movements.get(application);
    if (movement) {
      if (verdict === 'done') held.invest(application, time);
      book.write<Movement>({ ...movement, state: verdict, decidedAt: time });
    } else if (holding && verdict === 'done') payOut(application, holding, time);
  }

  function note(details: Details): Application {
    const application = { ...details, id: 8001 + applications.length, state: 'waiting' } as const;
    applications.push(application);
    return application;
  }

  function submit(details: Details): Application {
    const application = note(details);
    const { product, createdAt } = details;
    if (!product.isOwnJudge && createdAt >= start) {
      const member = { memberId: product.publisher.id };
      const opened = book.openCase({ ...member, kind: 'investment' }, (verdict) => {
        // The investor may have changed their mind.
        if (application.state === 'waiting') decide(application, verdict, opened.reason);
      });
    }
    return application;
  }

  return {
    applications: applications as readonly Application[],
    waitingFor,
    decide,

    /** What the product can still take. */
    roomIn(product: Product): number {
      const invested = held.holdings
        .filter((one) => one.product === product && !one.closedAt)
        .reduce((sum, { base }) => sum + base.amount, 0);
      const coming = waitingFor(product).filter(isInvestment);
      const taken = coming.reduce((sum, { amount }) => sum + amount, invested);
      return Math.max(0, book.rates.round(product.terms.capacity - taken, 'USD'));
    },

    /** The money leaves its account at once. */
    invest(
      details: Omit<Details, 'type' | 'holding' | 'converted' | 'createdAt'>,
      time = Date.now(),
    ): Application {
      const { product, member, account, amount } = details;
      const { currency } = product.account;
      const rate =
        time < start
          ? book.rates.rate(currency, account.currency, time)
          : book.rates.quoted(member, currency, account.currency);
      const converted = book.rates.round(amount * rate, account.currency);
      if (time >= start && converted > freeMoneyOf(account)) {
        throw new Refusal(422, 'Insufficient balance');
      }
      const isFirst = !held
        .holdingsOf(member)
        .some((one) => one.product === product && !one.closedAt);
      const type = isFirst ? APPLICATION.SUBSCRIPTION : APPLICATION.ADDITION;
      const application = submit({ ...details, type, converted, createdAt: time });
      movements.set(
        application,
        book.write<Movement>({
          kind: 'investment',
          state: 'waiting',
          requestedAt: time,
          from: { account, amount: converted, currency: account.currency },
          to: { account: product.account, amount, currency },
          rate: 1 / rate,
          fee: 0,
        }),
      );
      return application;
    },

    /** All of a holding without an amount. */
    redeem(holding: Holding, account: Account, amount?: number, time = Date.now()): Application {
      const { product, member, inviters } = holding;
      const waiting = waitingFor(product).filter((one) => one.holding === holding);
      if (waiting.some(({ type }) => type === APPLICATION.FULL_REDEMPTION)) {
        throw new Refusal(422, 'This investment is being redeemed already');
      }
      if (amount !== undefined && waiting.length > 0) {
        throw new Refusal(422, 'Another redemption is still under review');
      }
      for (const part of waiting) decide(part, 'refused', 'Replaced by a full redemption', time);
      const value = held.valueOf(holding, time);
      const type = amount === undefined ? APPLICATION.FULL_REDEMPTION : APPLICATION.REDEMPTION;
      const wanted = amount ?? value;
      if (!(wanted > 0) || wanted > value) throw new Refusal(422, 'Please enter a valid amount');
      const converted = book.rates.convert(wanted, product.account.currency, account.currency);
      return submit({
        type,
        product,
        member,
        account,
        holding,
        inviters,
        amount: wanted,
        converted,
        createdAt: time,
      });
    },

    /** Pays out an investor who has not asked for it. */
    release(holding: Holding, account: Account, time: number): void {
      const { product, member, inviters } = holding;
      const details = { product, member, account, holding, inviters, createdAt: time };
      const closing = note({ ...details, type: APPLICATION.CLOSING, amount: 0, converted: 0 });
      decide(closing, 'done', '', time);
    },

    /** 1 running, 2 waits for its redemption, 3 gone. */
    holdingStatusOf: (holding: Holding): 1 | 2 | 3 => {
      if (holding.closedAt) return 3;
      return waitingFor(holding.product).some((one) => one.holding === holding) ? 2 : 1;
    },
  };
}

export type Applications = ReturnType<typeof createApplications>;
