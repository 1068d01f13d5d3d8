import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { Select } from '@/components/forms/Select';
import { TaggedAmount } from '@/components/widgets/TaggedAmount';
import {
  getMtServers,
  getMyMtDirectInoutReport,
  getMyMtUsdAmountSumReport,
} from '@/core/api/assetsApi';
import { addAmounts } from '@/core/format/amount';
import { asSent } from '@/core/format/money';
import { useToday } from '@/core/hooks/useToday';
import type { Numeric } from '@/core/trading/types';

import { inDollars, NOT_LOADED } from '../figures';
import { StatisticsCard } from '../StatisticsCard';
import { useRenewed } from '../useRenewed';

import { AccountPeriodSelect, SELECT } from './AccountPeriodSelect';
import { calculateDateRange, type PeriodName } from './period';

/** What was traded on the platforms, in millions of dollars. */
function volumesOf(report: { ver: Numeric; total_usd_amount: Numeric }[] | undefined) {
  if (report === undefined) return { mt4: NOT_LOADED, mt5: NOT_LOADED, total: NOT_LOADED };
  const volume = (version: number) =>
    report.find(({ ver }) => Number(ver) === version)?.total_usd_amount || 0;
  const text = (amount: Numeric | undefined) =>
    amount === undefined ? NOT_LOADED : `${asSent(amount)} M,USD`;
  return {
    mt4: text(volume(4)),
    mt5: text(volume(5)),
    total: text(addAmounts(volume(4), volume(5))?.toFixed()),
  };
}

/** Until the member chooses a period. */
const NO_BOUNDS = { start_time: '', end_time: '' };

/** What came to the trading accounts and left them, and what was traded on them, in a period. */
export function TransactionStatistics({ loads }: { loads: number }) {
  const { t } = useTranslation('assetsTradingAccount');
  const today = useToday();
  const [period, setPeriod] = useState<PeriodName>();
  const bounds = period ? calculateDateRange(period, today) : NO_BOUNDS;
  const [server, setServer] = useState<Numeric>('');

  const servers = useRenewed(loads, [], getMtServers).data;
  const money = useRenewed(loads, [{ ...bounds, server_id: server }], ([query]) =>
    getMyMtDirectInoutReport(query),
  );
  const volume = useRenewed(loads, [bounds], ([query]) => getMyMtUsdAmountSumReport(query));
  const { mt4, mt5, total } = volumesOf(volume.data);
  const live = (servers ?? []).filter(({ real }) => Number(real) === 1);
  return (
    <>
      <AccountPeriodSelect type="tradingAccount" onDateRangeChange={setPeriod} />
      <StatisticsCard
        title={t('fund.title')}
        right={
          <Select
            {...SELECT}
            title={t('fund.selectServerTitle')}
            options={[
              { label: t('fund.allServers'), value: '' },
              ...live.map(({ id, mt_version_name }) => ({ label: mt_version_name, value: id })),
            ]}
            value={server}
            onChange={({ value }) => setServer(value)}
            className="min-w-1/3 shrink"
          />
        }
        source={money}
        headline={
          <View className="flex-row">
            <TaggedAmount
              amount={inDollars(money.data, money.data?.direct_net)}
              tag={t('fund.netInflow')}
            />
          </View>
        }
        columns={[
          { label: t('fund.totalDeposit'), value: inDollars(money.data, money.data?.direct_in) },
          { label: t('fund.totalWithdraw'), value: inDollars(money.data, money.data?.direct_out) },
        ]}
      />
      <StatisticsCard
        title={t('trade.title')}
        source={volume}
        headline={
          <View className="flex-row">
            <TaggedAmount amount={total} tag={t('trade.totalVolume')} />
          </View>
        }
        columns={[
          { label: t('trade.mt4Volume'), value: mt4 },
          { label: t('trade.mt5Volume'), value: mt5 },
        ]}
      />
    </>
  );
}
