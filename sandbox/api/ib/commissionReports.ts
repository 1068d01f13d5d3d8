import type * as api from '../../../src/core/api/ibReportsApi';
import { within } from '../../book/flows';
import { serverTime } from '../../market/clock';
import { createNetwork, SOURCE, sum, type Earning } from '../../network';
import { forMember, pageOf, type Family } from '../../reply';

import { isMeant, peopleOf, type Person } from './people';
import { amountOf } from './rebates';
import { addressOf } from './scopes';

/** Somebody with the trades that have earned what their row tells. */
interface Earner {
  person: Person;
  earnings: Earning[];
  registeredAt: number;
  /** 0 for those whose trades are still to come. */
  tradedAt: number;
}

const seconds = (time: number): number => Math.floor(time / 1000);

const volumeOf = (earnings: Earning[]) => ({
  total_volume_nums: sum(earnings.map(({ deal }) => deal.lots)),
  total_usd_amount: sum(earnings.map(({ millions }) => millions)),
});

const summaryOf = (earners: Earner[]): api.CommissionReportSummary => {
  const earnings = earners.flatMap((earner) => earner.earnings);
  return {
    member_count: earners.length,
    ...volumeOf(earnings),
    commission_all: amountOf(earnings),
  };
};

const rowOf = ({ person, earnings, ...times }: Earner): api.CommissionReportRow => ({
  realname: person.client.realname ?? '',
  email: addressOf(person).email,
  country: person.client.country ?? '',
  register_time: seconds(times.registeredAt),
  trade_last_time: seconds(times.tradedAt),
  ...volumeOf(earnings),
  commission_amount: {
    commission_all: amountOf(earnings),
    commission: amountOf(earnings, SOURCE.TRADING),
    follow_sale_commission: amountOf(earnings, SOURCE.COPY),
    pamm_sale_commission: amountOf(earnings, SOURCE.MANAGED),
  },
  comment: '',
});

/** Whether a day of the trade servers lies between two others, where these are set. */
function isBetween(time: number, first: string, last: string): boolean {
  const day = serverTime(time).slice(0, 10);
  return (!first || (time > 0 && day >= first)) && (!last || day <= last);
}

/** What members have earned, and what they have earned the broker. */
export const createIbCommissionReportHandlers: Family = (services) => {
  const network = createNetwork(services);

  const earnerOf = (person: Person, earnings: Earning[]): Earner => ({
    person,
    earnings,
    registeredAt: Date.parse(`${person.client.create_time}Z`),
    tradedAt: Math.max(
      0,
      ...[...network.tradesOf(person.client), ...earnings].map(({ deal }) => deal.closedAt),
    ),
  });

  return {
    /** Who has earned most comes first. */
    '/api/agent/commission_ib_list': forMember<typeof api.getIbCommList>(({ member, body }) => {
      const { keyword, country, open_start, open_end, trade_start, trade_end } = body;
      const found = peopleOf(network, member)
        .filter(
          ({ client }) => isMeant(client, keyword) && (!country || client.country === country),
        )
        .map((person) => earnerOf(person, network.earningsOf(person.client)))
        .filter(
          ({ registeredAt, tradedAt }) =>
            within({ start_time: open_start, end_time: open_end }, registeredAt) &&
            within({ start_time: trade_start, end_time: trade_end }, tradedAt),
        )
        .sort((a, b) => amountOf(b.earnings) - amountOf(a.earnings));
      return {
        all: summaryOf(found),
        list: pageOf(found, body.page, body.page_size).map(rowOf),
        total: found.length,
      };
    }),

    '/api/agent/commission_direct_level_detail': forMember<typeof api.getDirectLevelDetailList>(
      ({ member, body }) => {
        const { keyword, country, open_start, open_end, trade_start, trade_end } = body;
        const found = network
          .everybodyBelow(member)
          .filter(
            ({ client, level }) =>
              level === Number(body.level) &&
              isMeant(client, keyword) &&
              (!country || client.country === country),
          )
          .map((person) => earnerOf(person, network.earningsFrom(person.client, person.level)))
          .filter(
            ({ registeredAt, tradedAt }) =>
              isBetween(registeredAt, open_start, open_end) &&
              isBetween(tradedAt, trade_start, trade_end),
          );
        return {
          all: summaryOf(found),
          list: pageOf(found, body.page, body.page_size).map((earner) => ({
            id: earner.person.client.id,
            ...rowOf(earner),
          })),
        };
      },
    ),
  };
};
