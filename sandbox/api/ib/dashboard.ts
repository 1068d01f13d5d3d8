import type * as api from '../../../src/core/api/agentDashboardApi';
import { within, type Bounds } from '../../book/flows';
import type { Account } from '../../book/records';
import type { Member } from '../../broker';
import { DAY } from '../../market/clock';
import { createNetwork, SOURCE, sum, type ClientTrade } from '../../network';
import { forMember, type Family } from '../../reply';

import { paymentsOf, totalOf, type Payment } from './payments';
import { peopleOf, typeOf, type Person } from './people';
import { amountOf, rebatesOf } from './rebates';
import { serversOf } from './servers';

type Query = api.IndexDataRequest;

const BROKER_ALONE = 2;
/** How far the chart of active customers reaches back. */
const ACTIVE_DAYS = 30;

const closedAt = ({ deal }: ClientTrade): number => deal.closedAt;
const decidedAt = ({ movement }: Payment): number => movement.decidedAt ?? movement.requestedAt;
const registeredAt = ({ client }: Person): number => Date.parse(`${client.create_time}Z`);

/** What belongs to the period asked for, and to the last two days of the phone's calendar. */
function spansOf<Row>(rows: Row[], timeOf: (row: Row) => number, query: Query) {
  const today = query.today_start_time * 1000;
  const bounds = { start_time: query.start_time, end_time: query.end_time } as Bounds;
  return {
    total: rows.filter((row) => within(bounds, timeOf(row))),
    today: rows.filter((row) => timeOf(row) >= today),
    yesterday: rows.filter((row) => timeOf(row) >= today - DAY && timeOf(row) < today),
  };
}

const SPANS = ['total', 'today', 'yesterday'] as const;

/** The figures of a broker's dashboard. */
export const createIbDashboardHandlers: Family = (services) => {
  const { book } = services;
  const network = createNetwork(services);

  const peopleIn = (member: Member, { data_level }: Query): Person[] =>
    peopleOf(network, member).filter(
      ({ level }) => level === 0 || Number(data_level) !== BROKER_ALONE,
    );

  const isOn = (account: Account, { server_id, currency }: Query): boolean =>
    (!server_id || account.server_id === Number(server_id)) &&
    (!currency || account.currency === currency);

  const tradesIn = (member: Member, query: Query): ClientTrade[] =>
    peopleIn(member, query)
      .flatMap(({ client }) => network.tradesOf(client))
      .filter(({ deal }) => isOn(deal.account, query));

  const cards: {
    [Type in keyof api.IndexData]: (member: Member, query: Query) => api.IndexData[Type];
  } = {
    customer(member, query) {
      const everybody = network.everybodyBelow(member);
      const figuresOf = <Prefix extends string>(prefix: Prefix, people: Person[]) => {
        const { total, today, yesterday } = spansOf(people, registeredAt, query);
        const direct = total.filter(({ level }) => level === 1).length;
        return {
          [`${prefix}total_members`]: total.length,
          [`${prefix}today_new_members`]: today.length,
          [`${prefix}yesterday_new_members`]: yesterday.length,
          [`${prefix}self_members`]: direct,
          [`${prefix}indirect_members`]: total.length - direct,
        };
      };
      const isBroker = ({ client }: Person) => typeOf(client) === 'agent';
      return {
        ...figuresOf('', everybody),
        ...figuresOf('ib_', everybody.filter(isBroker)),
        ...figuresOf(
          'direcr_',
          everybody.filter((one) => !isBroker(one)),
        ),
      } as api.CustomerFigures;
    },

    commission(member, query) {
      const receivers = new Set(peopleIn(member, query).map(({ client }) => client));
      const rebates = rebatesOf(network, member).filter(
        ({ receiver, deal }) => receivers.has(receiver.client) && isOn(deal.account, query),
      );
      const spans = spansOf(rebates, closedAt, query);
      return Object.fromEntries(
        SPANS.flatMap((span) => {
          const name = span === 'today' ? 'new' : span;
          return [
            [`${name}_commission`, amountOf(spans[span]).toFixed(2)],
            [`${name}_sale_commission`, amountOf(spans[span], SOURCE.TRADING).toFixed(2)],
            [`${name}_follow_commission`, amountOf(spans[span], SOURCE.COPY).toFixed(2)],
            [`${name}_pamm_commission`, amountOf(spans[span], SOURCE.MANAGED).toFixed(2)],
          ];
        }),
      ) as api.CommissionFigures;
    },

    trade(member, query) {
      const spans = spansOf(tradesIn(member, query), closedAt, query);
      const figuresOf = (name: string, trades: ClientTrade[]) => [
        [`${name}trade_volume`, sum(trades.map(({ deal }) => deal.lots))],
        [`${name}trade_amount`, sum(trades.map(({ millions }) => millions))],
      ];
      return Object.fromEntries(
        SPANS.flatMap((span) => {
          const prefix = span === 'total' ? '' : `${span}_`;
          const from = (source: number) => spans[span].filter((one) => one.source === source);
          return [
            ...figuresOf(`${span}_`, spans[span]),
            ...figuresOf(`${prefix}mt_`, from(SOURCE.TRADING)),
            ...figuresOf(`${prefix}follow_`, from(SOURCE.COPY)),
            ...figuresOf(`${prefix}pamm_`, from(SOURCE.MANAGED)),
          ];
        }),
      ) as api.TradeFigures;
    },

    trade_volume(member, query) {
      const lots = new Map<string, number[]>();
      for (const { deal } of spansOf(tradesIn(member, query), closedAt, query).total) {
        lots.set(deal.symbol, [...(lots.get(deal.symbol) ?? []), deal.lots]);
      }
      return {
        trade_symbol_volume: Object.fromEntries(
          [...lots].map(([symbol, volumes]) => [symbol, sum(volumes)]),
        ),
      };
    },

    /** What the broker has earned on each day of the phone's calendar, the oldest first. */
    commission_chart(member, query) {
      const today = query.today_start_time * 1000;
      const earnings = spansOf(network.earningsOf(member), closedAt, query).total;
      const dayOf = (one: ClientTrade) => Math.floor((closedAt(one) - today) / DAY);
      return [...new Set(earnings.map(dayOf))]
        .sort((a, b) => a - b)
        .map((day) => {
          const own = earnings.filter((one) => dayOf(one) === day);
          return {
            date_start: (today + day * DAY) / 1000,
            direct_commission_amount: amountOf(own.filter(({ level }) => level === 1)),
            other_commission_amount: amountOf(own.filter(({ level }) => level > 1)),
          };
        });
    },

    fund(member, query) {
      const ids = new Set(peopleIn(member, query).map(({ client }) => client.id));
      const paid = (kind: Parameters<typeof paymentsOf>[1]) =>
        paymentsOf(book, kind).filter(
          ({ memberId, movement }) => ids.has(memberId) && movement.state === 'done',
        );
      const deposits = paid('deposit');
      const spans = {
        deposit: spansOf(deposits, decidedAt, query),
        withdraw: spansOf(paid('withdrawal'), decidedAt, query),
        transfer: spansOf(paid('transfer'), decidedAt, query),
      };
      const firstDeposits = [...ids].flatMap((id) => {
        const own = deposits.filter(({ memberId }) => memberId === id);
        return own.sort((a, b) => decidedAt(a) - decidedAt(b)).slice(0, 1);
      });
      const first = spansOf(firstDeposits, decidedAt, query).total;
      return {
        ...Object.fromEntries(
          SPANS.flatMap((span) => {
            const [deposit, withdraw, transfer] = [
              totalOf(spans.deposit[span]),
              totalOf(spans.withdraw[span]),
              totalOf(spans.transfer[span]),
            ];
            return [
              [`${span}_deposit`, deposit],
              [`${span}_withdraw`, withdraw],
              [`${span}_transfer`, transfer],
              [`${span}_surplus`, sum([Number(deposit), -Number(withdraw)]).toFixed(2)],
            ];
          }),
        ),
        first_deposit: totalOf(first),
        first_deposit_members: first.length,
      } as api.FundFigures;
    },
  };

  return {
    '/api/agent/index_data': forMember<typeof api.getIndexData>(({ member, body }) =>
      cards[body.type](member, body),
    ),

    /** Who has traded on each day of the phone's calendar. */
    '/api/agent/index_active_members': forMember<typeof api.index_active_members>(
      ({ member, body }) => {
        const trades = network
          .everybodyBelow(member)
          .flatMap(({ client }) => network.tradesOf(client));
        return Array.from({ length: ACTIVE_DAYS }, (_, index) => {
          const start = body.today_start_time * 1000 - (ACTIVE_DAYS - 1 - index) * DAY;
          const own = trades.filter((one) => closedAt(one) >= start && closedAt(one) < start + DAY);
          return {
            // Noon lies in the same day of UTC, wherever the phone is.
            dayadd: new Date(start + DAY / 2).toISOString().slice(0, 10),
            dateh: start / 1000,
            members: new Set(own.map(({ client }) => client)).size,
          };
        });
      },
    ),

    '/api/agent/open_mt_serverlist': forMember<typeof api.getOpenMtServerList>(({ member }) =>
      serversOf(book, peopleOf(network, member)).map(({ id, title, real }) => ({
        id,
        mt_name: title,
        real: String(real),
      })),
    ),
  };
};
