import type * as api from '../../../src/core/api/ibReportsApi';
import type { OpenOrderRecord } from '../../../src/core/trading/types';
import { within } from '../../book/flows';
import type { Account, Deal } from '../../book/records';
import { SERVERS } from '../../book/servers';
import type { Member } from '../../broker';
import { momentOf } from '../../market/clock';
import { createNetwork, sum } from '../../network';
import { forMember, pageOf, signedIn, type Family } from '../../reply';

import { isMeant, peopleOf, personOf } from './people';
import { addressOf, isReported } from './scopes';
import { serversOf } from './servers';
import { createTickets } from './tickets';

/** A row, and what it is found by beside its fields. */
interface Trade {
  account: Account;
  /** What differs between closed trades, positions and pending orders. */
  details: Omit<api.IbTradeRecord, 'loginid' | 'member_id' | 'nickname' | 'email' | 'currency'>;
  /** When it was closed, opened or placed, in milliseconds. */
  time: number;
  openedAt?: number;
}

const MT5_EXIT = 1;

const seconds = (time: number): number => Math.floor(time / 1000);
const isLive = ({ real, kind }: Account): boolean => real === 1 && kind === 'trading';

/** The trades of a broker's network, on one server at a time. */
export const createIbTradeHandlers: Family = (services) => {
  const { book, market } = services;
  const network = createNetwork(services);
  const typeOf = (symbol: string) => market.instruments.get(symbol)?.type;

  function closedTrades(): Trade[] {
    const ticketOf = createTickets(book);
    return book.deals().map((deal: Deal) => ({
      account: deal.account,
      time: deal.closedAt,
      openedAt: deal.openedAt,
      details: {
        ticket: ticketOf(deal),
        symbol: deal.symbol,
        cmd: deal.cmd,
        entry: MT5_EXIT,
        volume: deal.lots,
        open_price: deal.openPrice,
        close_price: deal.closePrice,
        price_tp: deal.tp,
        price_sl: deal.sl,
        profit_amount: deal.profit,
        commission_amount: deal.commission,
        open_time: seconds(deal.openedAt),
        close_time: seconds(deal.closedAt),
      },
    }));
  }

  /** Positions and pending orders alike. */
  const openTrades = (
    ordersOf: (account: Account) => OpenOrderRecord[],
    own: (order: OpenOrderRecord, time: number) => Partial<api.IbTradeRecord>,
  ): Trade[] =>
    book.accounts.flatMap((account) =>
      ordersOf(account).map((order) => {
        const time = momentOf(order.OPEN_TIME);
        return {
          account,
          time,
          details: {
            ticket: order.TICKET,
            symbol: order.SYMBOL,
            cmd: order.CMD,
            volume: order.VOLUME,
            price_tp: order.TP,
            price_sl: order.SL,
            profit_amount: order.PROFIT,
            commission_amount: order.COMMISSION,
            ...own(order, seconds(time)),
          },
        };
      }),
    );

  function reportOf(
    member: Member,
    query: Parameters<typeof api.getStopOrderList>[0],
    all: Trade[],
  ) {
    const { server, keyword, loginid, cmd = '', search_between, symbol = [] } = query;
    const people = new Map(
      peopleOf(network, member)
        .filter((one) => isReported(search_between, one) && isMeant(one.client, keyword))
        .map((one) => [one.client.id, one]),
    );
    const found = all
      .filter(
        ({ account, details, time, openedAt = time }) =>
          isLive(account) &&
          account.server_id === Number(server) &&
          people.has(account.memberId) &&
          (!loginid || [account.loginid, details.ticket].map(String).includes(loginid.trim())) &&
          (cmd === '' || details.cmd === Number(cmd)) &&
          (symbol.length === 0 || symbol.includes(details.symbol)) &&
          within(query, time) &&
          within({ start_time: query.open_start, end_time: query.open_end }, openedAt),
      )
      .sort((a, b) => b.time - a.time || Number(b.details.ticket) - Number(a.details.ticket));
    const lotsIn = (currency?: string) =>
      sum(
        found
          .filter(({ account }) => !currency || account.currency === currency)
          .map(({ details }) => Number(details.volume)),
      );
    return {
      list: pageOf(found, query.page, query.page_size).map(
        ({ account, details }): api.IbTradeRecord => {
          const person = people.get(account.memberId)!;
          return {
            ...details,
            loginid: account.loginid,
            member_id: account.memberId,
            nickname: person.client.nickname || (person.client.realname ?? ''),
            ...addressOf(person),
            symbol_type: typeOf(details.symbol),
            currency: account.currency,
          };
        },
      ),
      total_data: {
        ver: SERVERS.find(({ id }) => id === Number(server))?.mt_type === 'MT5' ? 5 : 4,
        trade_profit: sum(
          found.map(({ account, details, time }) =>
            book.rates.convert(Number(details.profit_amount), account.currency, 'USD', time),
          ),
        ),
        trade_volume: lotsIn(),
        volume_count_usd: lotsIn('USD'),
        volume_count_usc: lotsIn('USC'),
        total: found.length,
      },
    };
  }

  return {
    '/api/agent/trade_list': forMember<typeof api.getStopOrderList>(({ member, body }) =>
      reportOf(member, body, closedTrades()),
    ),
    '/api/agent/position_list': forMember<typeof api.getPositionList>(({ member, body }) =>
      reportOf(
        member,
        body,
        openTrades(market.positionsOf, (order, create_time) => ({
          open_price: order.OPEN_PRICE,
          current_price: order.CLOSE_PRICE,
          create_time,
        })),
      ),
    ),
    '/api/agent/order_list': forMember<typeof api.getPendOrderist>(({ member, body }) =>
      reportOf(
        member,
        body,
        openTrades(market.pendingOf, (order, order_time) => ({
          order_price: order.OPEN_PRICE,
          order_time,
        })),
      ),
    ),

    '/api/agent/commission_server': forMember<typeof api.commissionServerConfig>(
      ({ member, body }) => {
        const { client } = personOf(network, member, body.member_id || member.id);
        return serversOf(book, peopleOf(network, client))
          .filter(({ real }) => real)
          .map(({ id, title }) => ({ server_id: id, server_name: title }));
      },
    ),

    /** All servers trade the same symbols. */
    '/api/symbol/category_symbol_list': (call) => {
      signedIn(call);
      const instruments = [...market.instruments.values()];
      return {
        list: [...new Set(instruments.map(({ type }) => type))].map((category) => ({
          category,
          symbols: instruments.filter(({ type }) => type === category).map(({ symbol }) => symbol),
        })),
      };
    },
  };
};
