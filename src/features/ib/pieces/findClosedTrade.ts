import { findRow } from '@/core/api/findRow';
import { getStopOrderList, type IbTradeRecord, type IbTradeSummary } from '@/core/api/ibReportsApi';
import type { Id } from '@/core/api/shapes';

interface FoundTrade {
  /** Nothing when no trade of the network has the number. */
  trade?: IbTradeRecord;
  summary?: IbTradeSummary;
}

/** The server looks for the number among accounts, too, and gives all the trades of one that has it. */
export async function findClosedTrade(ticket: Id, server: Id): Promise<FoundTrade> {
  let summary: IbTradeSummary | undefined;
  const trade = await findRow(
    async (page) => {
      const reply = await getStopOrderList({
        ...page,
        loginid: String(ticket),
        keyword: '',
        server: String(server),
        cmd: '',
        search_between: '3',
      });
      summary = reply.data.total_data;
      return reply;
    },
    (row) => row.ticket,
    (row) => String(row.ticket) === String(ticket),
  );
  return { trade, summary };
}
