import type * as api from '../../../src/core/api/ibReportsApi';
import { within } from '../../book/flows';
import { createNetwork, formulaOf, sum } from '../../network';
import { forMember, pageOf, type Family } from '../../reply';

import { holds, personOf } from './people';
import { amountOf, rebatesOf, type Rebate } from './rebates';
import { addressOf, isReported } from './scopes';
import { createTickets } from './tickets';

const seconds = (time: number): number => Math.floor(time / 1000);

/** Rebates, one by one. They are booked when the trade is closed. */
export const createIbCommissionLogHandlers: Family = (services) => {
  const { book, market } = services;
  const network = createNetwork(services);

  function pageFor(rebates: Rebate[], query: { page: number; page_size: number }) {
    const ticketOf = createTickets(book);
    const recordOf = (rebate: Rebate): api.CommissionLog => {
      const { client, deal, level, receiver } = rebate;
      const source = { client, level: receiver.level + level };
      return {
        ticket: ticketOf(deal),
        server_id: deal.account.server_id,
        from_id: client.id,
        comm_nickname: client.nickname || (client.realname ?? ''),
        ...addressOf(source),
        source_mt: deal.account.loginid,
        member_id: receiver.client.id,
        nickname: receiver.client.nickname || (receiver.client.realname ?? ''),
        cmd: deal.cmd,
        volume: deal.lots,
        usd_amount: rebate.millions,
        symbol_type: market.instruments.get(deal.symbol)?.type ?? '',
        symbol: deal.symbol,
        open_price: deal.openPrice,
        close_price: deal.closePrice,
        open_time: seconds(deal.openedAt),
        close_time: seconds(deal.closedAt),
        commission_time: seconds(deal.closedAt),
        commission_patterm: receiver.client.userType === 'agent' ? 0 : 2,
        amount: rebate.amount,
        formula: formulaOf(rebate),
        memo: null,
      };
    };
    // A trade can earn for several people; it has been made once.
    const trades = new Map(rebates.map((one) => [`${one.client.id}/${one.deal.id}`, one]));
    return {
      amount: amountOf(rebates),
      volume: sum([...trades.values()].map(({ deal }) => deal.lots)),
      millionusd: sum([...trades.values()].map(({ millions }) => millions)),
      total: rebates.length,
      list: pageOf(rebates, query.page, query.page_size).map(recordOf),
    };
  }

  return {
    '/api/v2/agent/commission_ib_log': forMember<typeof api.getCommissionIbLogListNew>(
      ({ member, body }) => {
        const ticketOf = createTickets(book);
        const { source_order_no: ticket, login, symbol = [], member_id } = body;
        const isNamed = (name: string | undefined, { nickname, realname }: Rebate['client']) =>
          !name || holds(nickname, name) || holds(realname, name);
        const found = rebatesOf(network, member).filter(
          ({ source, client, deal, receiver }) =>
            source === Number(body.comm_from) &&
            isReported(body.search_between, receiver) &&
            (!member_id || client.id === Number(member_id)) &&
            (symbol.length === 0 || symbol.includes(deal.symbol)) &&
            isNamed(body.name, receiver.client) &&
            holds(receiver.client.email, body.email ?? '') &&
            isNamed(body.source_user_name, client) &&
            holds(client.email, body.source_email ?? '') &&
            (!login || String(deal.account.loginid) === login.trim()) &&
            (!ticket || String(ticketOf(deal)) === ticket.trim()) &&
            within({ start_time: body.close_start, end_time: body.close_end }, deal.closedAt) &&
            within({ start_time: body.comm_start, end_time: body.comm_end }, deal.closedAt),
        );
        // All of them are settled.
        return pageFor(Number(body.status || 1) === 1 ? found : [], body);
      },
    ),

    '/api/agent/commission_ib_log': forMember<typeof api.getCommissionIbLogList>(
      ({ member, body }) => {
        const { client } = personOf(network, member, body.member_id);
        return pageFor(
          rebatesOf(network, member).filter(
            ({ source, receiver }) =>
              source === Number(body.comm_from) && receiver.client === client,
          ),
          body,
        );
      },
    ),
  };
};
