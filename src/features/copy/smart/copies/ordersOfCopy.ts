import type { TFunction } from 'i18next';

import {
  getMyQelCopyPositions,
  getMyQelCopyStatus,
  getMyQelCopyTrades,
  getQelCopyTradeGroupNew,
  type SmartCopyStatus,
  type SmartCopySubscription,
} from '@/core/api/smartCopyCopiesApi';
import { readAmount } from '@/core/format/amount';
import type { Numeric } from '@/core/trading/types';

import type { OrderSource } from '../../pieces/orders/orderLists';

import { orderWords } from './orderWords';

const withHundredths = <Trade extends { volume: Numeric }>(trade: Trade) => ({
  ...trade,
  volume:
    readAmount(trade.volume || 0)
      ?.times(100)
      .toString() ?? trade.volume,
});

/** What a copy trades, in the shape and the units that signals have. */
export const ordersOfCopy = (
  { id, uuid }: SmartCopySubscription,
  status: SmartCopyStatus,
  t: TFunction<'qelMyCopy'>,
): OrderSource => ({
  // Its positions are closed when it stops, so the lists begin anew.
  id: `${id}/${status}`,
  words: orderWords(t),
  ownCopy: { hasEnded: status === 3 },
  async getGroups(page) {
    // The server tells of the latest copy of a signal, which may have been started since.
    if (status === 2) {
      const { data } = await getMyQelCopyStatus({ uuid });
      if (Number(data.m_status) !== status) return { data: { list: [] } };
    }
    const { data } = await getQelCopyTradeGroupNew({ uuid, ...page });
    return { data: { list: data.list.map(withHundredths) } };
  },
  async getPositions({ cmd, ...group }) {
    const { data } = await getMyQelCopyPositions({ uuid, cmd: String(cmd), ...group });
    return { data: { list: data.list.map(withHundredths) } };
  },
  async getClosedTrades(page) {
    const { data } = await getMyQelCopyTrades({ uuid, copy_id: id, ...page });
    const { ver, total_earn, total_profit, total_swaps, total_commission } = data.summary ?? {};
    const list = data.list.map((trade) => ({
      ...withHundredths(trade),
      // Only a deal that opens a position says so on every server.
      entry: String(trade.entry) === '0' ? 0 : 1,
    }));
    return {
      data: {
        data: { list },
        summary: {
          server_type: ver,
          earn_amount: total_earn,
          profit: total_profit,
          swaps: total_swaps,
          commission: total_commission,
        },
        show_order_statistics: 2,
      },
    };
  },
});
