import type * as api from '../../../src/core/api/ibReportsApi';
import { serverTime } from '../../market/clock';
import { createNetwork, SOURCE, sum, type ClientTrade } from '../../network';
import { forMember, pageOf, type Family } from '../../reply';

import { paymentsOf, totalOf, type PaymentKind } from './payments';
import { isMeant, peopleOf, typeOf, type Person } from './people';
import { amountOf, rebatesOf } from './rebates';
import { addressOf, isReported } from './scopes';

/** Lots and millions of dollars: all of them, those on accounts in cents, and the others. */
function volumesOf(trades: ClientTrade[]) {
  const figures = (some: ClientTrade[]) => ({
    lots: sum(some.map(({ deal }) => deal.lots)),
    millions: sum(some.map(({ millions }) => millions)),
  });
  const isInCents = ({ deal }: ClientTrade) => deal.account.currency === 'USC';
  return {
    all: figures(trades),
    usc: figures(trades.filter(isInCents)),
    usd: figures(trades.filter((trade) => !isInCents(trade))),
  };
}

/** A network member by member. Its days are those of the trade servers. */
export const createIbProxyReportHandlers: Family = (services) => {
  const { book } = services;
  const network = createNetwork(services);

  function findPeople(people: Person[], query: api.ProxyReportQuery): Person[] {
    const { keyword, parent_keywords: parent } = query;
    const below = new Set(
      people
        .filter(({ client }) => parent && isMeant(client, parent))
        .flatMap(({ client }) => network.everybodyBelow(client).map((one) => one.client)),
    );
    return people.filter(
      (person) =>
        isReported(query.search_between, person) &&
        isMeant(person.client, keyword) &&
        (!parent || below.has(person.client)),
    );
  }

  return {
    '/api/agent/ib_report': forMember<typeof api.getIbReportList>(({ member, body }) => {
      const { start_date, end_date, page, page_size } = body;
      const isWanted = (time: number): boolean => {
        const day = serverTime(time).slice(0, 10);
        return (!start_date || day >= start_date) && (!end_date || day <= end_date);
      };
      const paid = (kind: PaymentKind) =>
        paymentsOf(book, kind).filter(
          ({ movement: { state, requestedAt, decidedAt = requestedAt } }) =>
            state === 'done' && isWanted(decidedAt),
        );
      const [deposits, withdrawals] = [paid('deposit'), paid('withdrawal')];
      const rebates = rebatesOf(network, member).filter(({ deal }) => isWanted(deal.closedAt));

      function rowOf(person: Person): api.ProxyReportRow {
        const { client, level } = person;
        const isOwn = ({ memberId }: { memberId: number }) => memberId === client.id;
        const below = network.everybodyBelow(client);
        const produced = rebates.filter((rebate) => rebate.client === client);
        const trades = network.tradesOf(client).filter(({ deal }) => isWanted(deal.closedAt));
        const from = (source: number) => volumesOf(trades.filter((one) => one.source === source));
        const total = volumesOf(trades);
        const own = from(SOURCE.TRADING);
        const managed = from(SOURCE.MANAGED);
        const copied = from(SOURCE.COPY);
        return {
          member_id: client.id,
          level,
          nickname: client.nickname ?? '',
          realname: client.realname ?? '',
          kyc_status: book.identityOf(client) === 'done' ? 9 : 0,
          email: addressOf(person).email,
          country: client.country ?? '',
          deposit_amount: totalOf(deposits.filter(isOwn)),
          withdraw_amount: totalOf(withdrawals.filter(isOwn)),
          customer_count: below.length,
          agent_count: below.filter((one) => typeOf(one.client) === 'agent').length,
          user_count: below.filter((one) => one.level === 1).length,
          trade_commission_amount: amountOf(produced, SOURCE.TRADING),
          follow_commission_amount: amountOf(produced, SOURCE.COPY),
          pamm_commission_amount: amountOf(produced, SOURCE.MANAGED),
          all_volume: total.all.lots,
          all_volume_usc: total.usc.lots,
          all_volume_usd: total.usd.lots,
          all_usd_amount: total.all.millions,
          all_usd_amount_usc: total.usc.millions,
          all_usd_amount_usd: total.usd.millions,
          total_volume_nums: own.all.lots,
          total_volume_nums_usc: own.usc.lots,
          total_volume_nums_usd: own.usd.lots,
          total_usd_amount: own.all.millions,
          total_usd_amount_usc: own.usc.millions,
          total_usd_amount_usd: own.usd.millions,
          pamm_volume: managed.all.lots,
          pamm_volume_usc: managed.usc.lots,
          pamm_volume_usd: managed.usd.lots,
          qel_volume: copied.all.lots,
          qel_volume_usc: copied.usc.lots,
          qel_volume_usd: copied.usd.lots,
        };
      }

      const people = findPeople(peopleOf(network, member), body);
      return { list: pageOf(people, page, page_size).map(rowOf), total: people.length };
    }),
  };
};
