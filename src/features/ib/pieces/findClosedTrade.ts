import { getStopOrderList, type IbTradeRecord, type IbTradeSummary } from '@/core/api/ibReportsApi';
import type { Id } from '@/core/api/shapes';

const PAGE_SIZE = 100;

interface FoundTrade {
  /** Nothing when no trade of the network has the number. */
  trade?: IbTradeRecord;
  summary?: IbTradeSummary;
}

/** The server looks for the number among accounts, too, and gives all the trades of one that has it. */
export async function findClosedTrade(ticket: Id, server: Id): Promise<FoundTrade> {
  for (let page = 1; ; page++) {
    const { data } = await getStopOrderList({
      page,
      page_size: PAGE_SIZE,
      loginid: String(ticket),
      keyword: '',
      server: String(server),
      cmd: '',
      search_between: '3',
    });
    const rows = data.list;
    const trade = rows.find((row) => String(row.ticket) === String(ticket));
    if (trade) return { trade, summary: data.total_data };
    if (rows.length < PAGE_SIZE) return {};
  }
}
