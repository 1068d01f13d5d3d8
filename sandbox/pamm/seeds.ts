import { CAPITAL, createActors, FIRST_DAY } from '../actors';
import type { Broker, Member } from '../broker';
import { PICTURES } from '../copying/records';
import type { Market } from '../market';

import { OWN_SEED, PRODUCT_SEEDS, type ProductSeed } from './productSeeds';
import type { Application, Holding, Product } from './records';

import type { Pamm } from './index';

const TRADER = 'trader@demo.example';
const WEEK = 7;
/** What a manager takes to decide, in days. */
const DECISION = 0.1;

type Bond = Partial<Pick<Application, 'sharer' | 'inviters'>>;

/** Something that happened so many days before the sandbox was started. */
type Event = [days: number, happen: () => void];

/** Who manages what, and who has invested, when the sandbox starts. */
export function seedPamm(pamm: Pamm, broker: Broker, market: Market): void {
  const { book, past } = market;
  const { daysAgo, register, openAccount, trade } = createActors(broker, market);

  function publish(publisher: Member, seed: ProductSeed, days = FIRST_DAY): Product {
    const { name, symbols, terms, currency, original } = seed;
    const account = openAccount(publisher, name, { currency });
    const desc = `${name} trades ${symbols.join(', ')}. Positions are small, and each has a stop.`;
    const product = pamm.publish({
      publisher,
      isOwnJudge: publisher.email === TRADER,
      account,
      profile: {
        name,
        desc,
        ...(original && { ...original, translation: { name, desc } }),
        photo: 1 + (pamm.products.length % PICTURES),
      },
      terms: {
        ...terms,
        share1_value: 10,
        share2_value: 5,
        inviteRates: [8, 4],
        cycle: 'weeks',
        capacity: 100_000,
      },
      isOvert: true,
      showsTrades: !seed.hidesTrades,
      createdAt: daysAgo(days),
    });
    pamm.addOwn(product, CAPITAL, daysAgo(FIRST_DAY) - 1);
    if (seed.deals > 0) trade(account, seed, product.id);
    return product;
  }

  /** With money that the investor has paid into the wallet for it. */
  function apply(
    product: Product,
    member: Member,
    amount: number,
    days: number,
    bond: Bond = {},
  ): Application {
    product.signers.add(member);
    const account = book.walletOf(member);
    const details = { product, member, account, amount, inviters: [], ...bond };
    const application = pamm.invest(details, daysAgo(days));
    past.pay('deposit', daysAgo(days) - 1, application.converted, undefined, account);
    return application;
  }

  const approve = (application: Application, days: number): void =>
    pamm.decide(application, 'done', '', daysAgo(days - DECISION));

  const investment = (
    product: Product,
    member: Member,
    amount: number,
    days: number,
    bond?: Bond,
  ): Event => [days, () => approve(apply(product, member, amount, days, bond), days)];

  const holdingIn = (product: Product, member: Member): Holding =>
    pamm.holdings.find((one) => one.product === product && one.member === member)!;

  const redemption = (product: Product, member: Member, days: number, amount?: number): Event => [
    days,
    () => {
      const holding = holdingIn(product, member);
      approve(pamm.redeem(holding, book.walletOf(member), amount, daysAgo(days)), days);
    },
  ];

  /** Lets all that happened to a product happen in its order, and settles it in between. */
  function live(product: Product, events: Event[], weeks = 1): void {
    const settlements: Event[] = [];
    for (let days = 1.5; days < FIRST_DAY; days += weeks * WEEK) {
      const settle = () => {
        for (const holding of pamm.holdings) {
          const isHeld = holding.product === product && !holding.closedAt;
          if (isHeld) pamm.settle(holding, daysAgo(days));
        }
      };
      settlements.push([days, settle]);
    }
    for (const [, happen] of [...events, ...settlements].sort(([a], [b]) => b - a)) happen();
  }

  const trader = broker.members.find(({ email }) => email === TRADER)!;
  const managers = PRODUCT_SEEDS.map((seed) => register(seed.manager));
  const products = PRODUCT_SEEDS.map((seed, index) => publish(managers[index]!, seed));
  const approveListing = (product: Product) => book.decide(product.review.id, 'done');
  products.forEach(approveListing);
  const [harbour, rhine, gold, range, southern] = products as [Product, ...Product[]] as Product[];

  // What others hold, some of them because of the trader

  const bonds: Bond[] = [{}, { sharer: trader }, { inviters: [trader] }];
  const eventsOf = (product: Product, index: number): Event[] =>
    [1, 4].map((step) =>
      investment(
        product,
        managers[(index + step) % managers.length]!,
        1000 + index * 250 + step * 100,
        80 - index * 2 - step,
        bonds[(index + step) % bonds.length],
      ),
    );

  // What the trader holds

  const own = new Map<Product | undefined, Event[]>([
    [
      harbour,
      [70, 55, 40, 26, 12].map((days, index) =>
        investment(harbour!, trader, index ? 250 : 2000, days),
      ),
    ],
    [rhine, [investment(rhine!, trader, 1500, 48), redemption(rhine!, trader, 20, 300)]],
    [gold, [investment(gold!, trader, 800, 66), redemption(gold!, trader, 17)]],
  ]);
  products.forEach((product, index) => {
    const held = own.get(product);
    live(product, [...eventsOf(product, index), ...(held ?? [])], held ? 1 : 4);
  });
  pamm.redeem(holdingIn(rhine!, trader), book.walletOf(trader), 200, daysAgo(0.4));
  pamm.decide(apply(range!, trader, 1000, 9), 'refused', 'The strategy is full', daysAgo(8.8));
  apply(southern!, trader, 400, 0.2);

  // What the trader manages

  const metals = publish(trader, OWN_SEED);
  approveListing(metals);
  const investors = managers.map((member, index) =>
    investment(metals, member, 500 + ((index * 7) % 12) * 150, 85 - index * 6, {
      sharer: index % 3 === 0 ? managers[(index + 1) % managers.length] : undefined,
      inviters: index % 4 === 1 ? [trader] : [],
    }),
  );
  live(metals, [
    ...investors,
    redemption(metals, managers[2]!, 30, 200),
    redemption(metals, managers[4]!, 16),
  ]);
  apply(metals, managers[4]!, 700, 0.9);
  apply(metals, managers[7]!, 300, 0.6);
  apply(metals, managers[0]!, 450, 0.3);
  pamm.redeem(holdingIn(metals, managers[1]!), book.walletOf(managers[1]!), 150, daysAgo(0.5));
  pamm.redeem(
    holdingIn(metals, managers[3]!),
    book.walletOf(managers[3]!),
    undefined,
    daysAgo(0.2),
  );

  const closed = publish(trader, { ...OWN_SEED, name: 'First Fund', deals: 6, hasStopped: true });
  approveListing(closed);
  live(closed, [investment(closed, managers[5]!, 600, 70)], 4);
  pamm.close(closed, daysAgo(1));
  const refused = publish(trader, { ...OWN_SEED, name: 'Double Your Money', deals: 0 }, 3);
  book.decide(refused.review.id, 'refused', 'The name promises a profit.');
}
