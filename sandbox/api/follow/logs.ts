import type { FollowApi } from '../../../src/core/api/followApi';
import type { CopiedOrder } from '../../copying/records';
import { nameOn } from '../../copying/symbols';
import { localTime } from '../../market/clock';
import { forMember, pageOf } from '../../reply';

import { hundredths, seconds, versionOf, type FollowHandlers } from './context';
import { copiesIn, feesOn, isOn, totalsOf } from './copies';

/** What was opened and closed for a member, and what could not be. */
export const createLogHandlers: FollowHandlers = (services, family) => {
  const { copying } = services;
  const timeOf = family === 'follow' ? localTime : seconds;

  /** What all logs say of an order. */
  function recordOf(order: CopiedOrder) {
    const { copy, account } = order;
    const original = copying().historyOf(order.copy.signal.account, order.source);
    const record = {
      uuid: String(order.id),
      signal_name: copy.signal.profile.name,
      cmd: String(order.cmd),
      symbol: nameOn(account, order.symbol),
      my_loginid: account.loginid,
      signal_symbol: original.symbol,
      signal_cmd: original.cmd,
      signal_volume: original.lots,
      signal_position_ticket: order.source,
    };
    return { record, original };
  }

  return {
    [`/api/${family}/more_open_list`]: forMember<FollowApi['getOpenLog']>(({ member, body }) => {
      const copies = copiesIn(services, member, family);
      const opened = copying()
        .orders.filter(({ copy, ticket }) => ticket && copies.includes(copy))
        .sort((a, b) => b.at - a.at);
      return {
        list: pageOf(opened, body.page, body.page_size).map((order) => {
          const { record, original } = recordOf(order);
          const { openPrice, openedAt } = copying().historyOf(order.account, order.ticket);
          return {
            ...record,
            open_ticket: order.ticket!,
            mt_type: versionOf(order.account),
            open_price: openPrice,
            open_time: timeOf(openedAt),
            volume: hundredths(order.lots),
            comment: `#${order.source}`,
            signal_open_price: original.openPrice,
            signal_open_time: timeOf(original.openedAt),
          };
        }),
      };
    }),

    [`/api/${family}/more_trade_list`]: forMember<FollowApi['getCloseLog']>(({ member, body }) => {
      const copies = copiesIn(services, member, family, body);
      const closed = copying()
        .dealsOf(copies)
        .filter(([, { account }]) => isOn(account, body))
        .sort(([a], [b]) => b.closedAt - a.closedAt);
      const list = pageOf(closed, body.page, body.page_size).map(([deal, order]) => {
        const { record, original } = recordOf(order);
        return {
          ...record,
          // A position that was closed in parts has a row for each.
          uuid: `${record.uuid}-${deal.id}`,
          signal_id: order.copy.signal.id,
          volume: hundredths(deal.lots),
          open_price: deal.openPrice,
          close_price: deal.closePrice,
          open_time: timeOf(deal.openedAt),
          close_time: timeOf(deal.closedAt),
          close_ticket: deal.id,
          member_id: member.id,
          close_profit: deal.profit,
          currency: order.account.currency,
          server_name: order.account.server_name,
          comment: `#${order.source}`,
          signal_open_price: original.openPrice,
          signal_close_price: original.closePrice,
          signal_open_time: timeOf(original.openedAt),
          signal_close_time: original.closedAt && timeOf(original.closedAt),
        };
      });
      return {
        list,
        ...totalsOf(
          services,
          closed.map(([deal]) => deal),
          feesOn(services, copies, body),
        ),
      };
    }),

    [`/api/${family}/more_fail_list`]: forMember<FollowApi['getFailLog']>(({ member, body }) => {
      const copies = copiesIn(services, member, family);
      const failed = copying()
        .orders.filter(({ copy, ticket }) => !ticket && copies.includes(copy))
        .sort((a, b) => b.at - a.at);
      return {
        list: pageOf(failed, body.page, body.page_size).map((order) => {
          const { record, original } = recordOf(order);
          return {
            ...record,
            entry: 'o',
            request_volume: hundredths(order.lots),
            volume: 0,
            open_time: seconds(order.at),
            close_time: 0,
            memo: order.memo,
            server_name: order.account.server_name,
            signal_open_time: seconds(original.openedAt),
            signal_close_time: 0,
          };
        }),
      };
    }),
  };
};
