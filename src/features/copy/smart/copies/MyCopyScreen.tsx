import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { useReturn } from '@/components/hooks/useReturn';
import { PagedList } from '@/components/lists/PagedList';
import { useLoaded } from '@/components/lists/useLoaded';
import { usePagedList } from '@/components/lists/usePagedList';
import { Page } from '@/components/page/Page';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { getMyWalletEquityReport } from '@/core/api/assetsApi';
import {
  getMyQelCopies,
  getMyQelCopyCounts,
  type SmartCopyStatus,
} from '@/core/api/smartCopyCopiesApi';
import { formatCurrency } from '@/core/format/number';
import { useAppEvent } from '@/core/hooks/useAppEvent';
import { useAppNavigation, useAppRoute } from '@/core/navigation/useAppNavigation';
import type { Numeric } from '@/core/trading/types';

import { pulledWith } from '../../pieces/pulledWith';
import { TotalsCard } from '../../pieces/TotalsCard';

import { MyCopyCard } from './MyCopyCard';

const TABS = [
  { key: 'processing', status: 1 },
  { key: 'stopping', status: 2 },
  { key: 'stopped', status: 3 },
] as const satisfies readonly { key: string; status: SmartCopyStatus }[];

/** What the member copies with money of the wallet. */
export default function MyCopy() {
  const { t } = useTranslation('qelMyCopy');
  const { navigate } = useAppNavigation();
  const { params } = useAppRoute('qelMyCopy');
  // Whoever is sent here once more is sent to a tab once more.
  const [choice, setChoice] = useState({ params, tab: params.tabIndex ?? 0 });
  if (choice.params !== params) setChoice({ params, tab: params.tabIndex ?? choice.tab });
  const { status } = TABS[choice.tab] ?? TABS[0];

  const counts = useLoaded([], getMyQelCopyCounts);
  const money = useLoaded([], getMyWalletEquityReport);
  const list = usePagedList({
    query: { m_status: status },
    async load(query, { page, pageSize }) {
      const { data } = await getMyQelCopies({ ...query, page, page_size: pageSize });
      return { rows: data.list };
    },
    idOf: ({ id }) => id,
  });
  const pulled = pulledWith(pulledWith(list, money), counts);
  useReturn(pulled.refresh);
  useAppEvent('qelSubscription:refresh', pulled.refresh);

  const dollars = (amount?: Numeric) => `${money.data ? formatCurrency(amount || 0) : '--'} USD`;
  return (
    <Page title={t('myCopy')} isScrollView={false} contentPadX={false} contentPadTop={false}>
      <ScrollableTabBar
        tabs={TABS.map(({ key, status }) => ({
          key,
          title: t(key),
          count: Number(counts.data?.[`count_status_${status}`] ?? 0),
        }))}
        isShowCount
        activeTab={choice.tab}
        onTabChange={(tab) => {
          setChoice({ params, tab });
          void counts.refresh();
        }}
        isShowDivider={false}
        className="bg-background-0"
      />
      <PagedList
        list={pulled}
        header={
          <View className="p-3">
            <TotalsCard
              label={t('totalAssets')}
              total={dollars(money.data?.total_amount)}
              rows={[
                [
                  {
                    label: t('investmentNetWorth'),
                    value: dollars(money.data?.total_equity_usd),
                  },
                  { label: t('memberWallet'), value: dollars(money.data?.wallet_amount) },
                ],
              ]}
              source={money}
            />
          </View>
        }
        renderItem={(copy) => (
          <MyCopyCard copy={copy} onPress={() => navigate('qelMyCopyDetails', { item: copy })} />
        )}
      />
    </Page>
  );
}
