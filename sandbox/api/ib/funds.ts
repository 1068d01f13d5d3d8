import type * as api from '../../../src/core/api/ibFundsApi';
import { within } from '../../book/flows';
import type { Movement } from '../../book/records';
import { serverTime } from '../../market/clock';
import { createNetwork } from '../../network';
import { forMember, pageOf, type Family } from '../../reply';

import { paymentsOf, totalOf, type Payment, type PaymentKind } from './payments';
import { isMeant, isWithin, peopleOf, type Person } from './people';

const STATUSES = { done: 9, waiting: 0, refused: -1 };
const FAILED_WITHDRAWAL = 3;

const statusOf = ({ kind, state }: Movement): number =>
  kind === 'withdrawal' && state === 'refused' ? FAILED_WITHDRAWAL : STATUSES[state];

/** How long customers take to pay what they have announced. */
const PAYING = 10 * 60 * 1000;

/** What waits for a clerk has not been decided yet. */
function momentOf(movement: Movement, name: api.FundTimeType): number | undefined {
  const { kind, state, requestedAt, decidedAt = requestedAt } = movement;
  if (name === 'apply') return requestedAt;
  if (name === 'pay' && kind === 'deposit') return Math.min(requestedAt + PAYING, decidedAt);
  return state === 'waiting' ? undefined : decidedAt;
}

const MOMENTS: api.FundTimeType[] = ['visit', 'pay', 'apply'];

function isInPeriod(movement: Movement, query: api.FundPeriod): boolean {
  return MOMENTS.every((name) => {
    const bounds = { start_time: query[`${name}_start`], end_time: query[`${name}_end`] };
    const { [`${name}_start_date` as const]: first, [`${name}_end_date` as const]: last } = query;
    if (!bounds.start_time && !bounds.end_time && !first && !last) return true;
    const time = momentOf(movement, name);
    if (time === undefined) return false;
    const day = serverTime(time).slice(0, 10);
    return within(bounds, time) && (!first || day >= first) && (!last || day <= last);
  });
}

/** Texts in UTC+3 for those who count days there, else unix seconds for the phone's own clock. */
const momentsOf = (movement: Movement, isServerTime: boolean) =>
  Object.fromEntries(
    MOMENTS.map((name) => {
      const time = momentOf(movement, name);
      if (time === undefined) return [`${name}_time`, 0];
      return isServerTime
        ? [`${name}_date`, serverTime(time)]
        : [`${name}_time`, Math.floor(time / 1000)];
    }),
  );

interface Found extends Payment {
  person: Person;
}

/** What a broker's customers have paid, been paid and been given. */
export const createIbFundHandlers: Family = (services) => {
  const { book } = services;
  const network = createNetwork(services);

  function findPayments(broker: Person['client'], kind: PaymentKind, query: api.IbFundQuery) {
    const people = new Map(
      peopleOf(network, broker)
        .filter((one) => isWithin(query.search_between, one) && isMeant(one.client, query.keyword))
        .map((one) => [one.client.id, one]),
    );
    return paymentsOf(book, kind).flatMap((payment): Found[] => {
      const { movement, memberId } = payment;
      const person = people.get(memberId);
      const isFound =
        (!query.order_id || String(movement.id) === query.order_id) &&
        (!query.status || statusOf(movement) === Number(query.status)) &&
        isInPeriod(movement, query);
      return person && isFound ? [{ ...payment, person }] : [];
    });
  }

  const pageFor = (
    found: Found[],
    query: api.IbFundQuery,
    details: (payment: Found) => Partial<api.IbFundRecord>,
  ) => ({
    list: pageOf(found, query.page, query.page_size).map((payment) => ({
      id: payment.movement.id,
      member_id: payment.memberId,
      nickname: payment.person.client.nickname ?? '',
      status: statusOf(payment.movement),
      ...momentsOf(payment.movement, Number(query.timezone_utc3) === 1),
      ...details(payment),
    })),
    total_amount: totalOf(found),
  });

  /** The deposits that bonuses were given for: the first one on each account. */
  function depositsBehind(bonuses: Payment[]): Map<Payment, Payment | undefined> {
    const deposits = paymentsOf(book, 'deposit').filter(
      ({ movement }) => movement.state === 'done',
    );
    return new Map(
      bonuses.map((bonus) => [
        bonus,
        deposits.findLast(({ movement }) => movement.to.account === bonus.movement.to.account),
      ]),
    );
  }

  return {
    '/api/agent/pay_log': forMember<typeof api.getDepositList>(({ member, body }) =>
      pageFor(findPayments(member, 'deposit', body), body, ({ movement, dollars }) => ({
        order_id: movement.id,
        amount: dollars.toFixed(2),
      })),
    ),
    '/api/agent/withdraw_log': forMember<typeof api.getWithdrawList>(({ member, body, headers }) =>
      pageFor(findPayments(member, 'withdrawal', body), body, ({ movement, dollars }) => ({
        order_id: movement.id,
        withdraw_amount: dollars.toFixed(2),
        memo: {
          done: `<p>Paid by bank transfer.</p><img src="http://${headers.host}/pay/logo?id=11">`,
          refused: 'The holder of the bank account is somebody else.',
          waiting: '',
        }[movement.state],
      })),
    ),
    '/api/agent/credit_log': forMember<typeof api.getCreditList>(({ member, body }) => {
      const found = findPayments(member, 'bonus', body);
      const deposits = depositsBehind(found);
      return {
        ...pageFor(found, body, (bonus) => {
          const deposit = deposits.get(bonus);
          return {
            ticket: bonus.movement.id,
            amount: bonus.dollars.toFixed(2),
            loginid: bonus.movement.to.account?.loginid,
            rule: deposit
              ? `${Math.round((100 * bonus.dollars) / deposit.dollars)}% on the first deposit`
              : 'A present',
          };
        }),
        total_in_amount: totalOf([...new Set(deposits.values())].filter((one) => !!one)),
      };
    }),
  };
};
