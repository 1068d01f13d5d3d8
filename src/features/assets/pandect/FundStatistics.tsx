import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { NO_DATES, periodOf } from '@/components/forms/dateRange';
import { DateRangeButton } from '@/components/forms/DateRangeButton';
import { getMyFundsReport, type FundsReport } from '@/core/api/assetsApi';
import { cut } from '@/core/format/money';

import { Explained } from '../Explained';
import { inDollars, netOf, NOT_LOADED } from '../figures';
import { StatisticsCard } from '../StatisticsCard';
import { useRenewed } from '../useRenewed';

import { accountFilter, type AccountChoice } from './accountChoice';
import { FundAccountFilterSheet } from './FundAccountFilterSheet';

export function netInflow({ depoist, withdraw }: FundsReport): string {
  const net = netOf(depoist, withdraw);
  if (!net) return NOT_LOADED;
  return net.isZero() ? '0.00' : cut(net.toFixed());
}

/** What came in, left and was moved, of one account or all, in a period of the member's choice. */
export function FundStatistics({ loads }: { loads: number }) {
  const { t } = useTranslation('assetsPandect');
  const [account, setAccount] = useState<AccountChoice>(null);
  const [range, setRange] = useState(NO_DATES);
  const report = useRenewed(
    loads,
    [{ ...periodOf(range), ...accountFilter(account) }],
    ([filter]) => getMyFundsReport(filter),
  );
  const { data } = report;
  const figures = data ?? {};
  return (
    <StatisticsCard
      title={t('fund.title')}
      right={
        <DateRangeButton
          range={range}
          onChange={setRange}
          placeholder={t('ListDownSelect.selectDate')}
          joint={t('ListDownSelect.to')}
          startsFromRange={false}
        />
      }
      filter={
        <FundAccountFilterSheet
          value={account}
          onAccountChange={setAccount}
          className="min-w-1/3 self-start"
        />
      }
      source={report}
      headline={
        <View className="gap-1">
          <Explained
            label={`${t('fund.netInflow')}(USD)`}
            title={t('fund.netInflow')}
            text={t('fund.netInflowDescription')}
            className="items-start self-start active:opacity-60"
          />
          <Text className="text-xl font-semibold text-text-950">
            {data === undefined ? NOT_LOADED : netInflow(figures)}
          </Text>
        </View>
      }
      columns={[
        { label: t('fund.totalDeposit'), value: inDollars(data, figures.depoist) },
        { label: t('fund.totalWithdraw'), value: inDollars(data, figures.withdraw) },
      ]}
      row={{ label: t('fund.transferAmount'), value: inDollars(data, figures.forword) }}
    />
  );
}
