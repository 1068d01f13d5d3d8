import { useState } from 'react';

import {
  getMyMtAnalysisReportApi,
  getMyMtBalanceEquityReportApi,
  getMyMtProfitReportApi,
  getMyMtSymbolListReportApi,
} from '@/core/api/tradeApi';
import { toNumber } from '@/core/format/amount';
import { formatDate } from '@/core/format/date';
import type { TradingAccountRecord } from '@/core/trading/types';

import { useRenewed } from '../useRenewed';

import { getTimeRange, type TimeType } from './timeRange';

/** What is known of an account's trades. Another number of `loads` asks anew, for all symbols. */
export function useReport(account: TradingAccountRecord | undefined, loads: number) {
  const [timeType, setTimeType] = useState<TimeType>('1');
  const source = `${account?.ext_id} ${loads}`;
  const [choice, setChoice] = useState({ source, symbol: '' });
  const symbol = choice.source === source ? choice.symbol : '';

  const { loginid = '', server_id = '' } = account ?? {};
  const keys = account ? ([loginid, server_id] as const) : null;
  const analysis = useRenewed(loads, keys, () => getMyMtAnalysisReportApi({ loginid, server_id }));
  const equity = useRenewed(loads, keys, () => {
    const { start, end } = getTimeRange('1');
    return getMyMtBalanceEquityReportApi({
      loginid,
      server_id,
      type: '1',
      start_time: String(start),
      end_time: String(end),
    });
  });
  const profit = useRenewed(loads, keys && [...keys, timeType, symbol], () => {
    const { start, end } = getTimeRange(timeType);
    return getMyMtProfitReportApi({
      loginid,
      server_id,
      type: timeType,
      start_time: start,
      end_time: end,
      ...(symbol && { symbol }),
    });
  });
  const symbols = useRenewed(loads, keys, () =>
    getMyMtSymbolListReportApi({ loginid: Number(loginid), server_id: Number(server_id) }),
  );

  return {
    analysis: analysis.data,
    equity: {
      ...equity,
      points: (equity.data ?? []).map(({ dateh, balance_equity }) => ({
        label: formatDate(dateh, 'MM/DD'),
        value: toNumber(balance_equity),
      })),
    },
    profit: {
      ...profit,
      bars: (profit.data ?? []).map(({ dateh, total_profit_amount }) => ({
        name: formatDate(dateh, timeType === '1' ? 'MM/DD' : 'HH:00'),
        value: toNumber(total_profit_amount),
      })),
    },
    isRefreshing: [analysis, equity, profit, symbols].some(({ status }) => status === 'refreshing'),
    symbols: (symbols.data ?? []).map((row) => row.symbol),
    symbol,
    timeType,
    chooseSymbol(next: string) {
      if (next === symbol) void profit.refresh();
      else setChoice({ source, symbol: next });
    },
    chooseTimeType(next: TimeType) {
      if (next === timeType) void profit.refresh();
      else setTimeType(next);
    },
  };
}
