import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { PickerSearch } from '@/components/forms/picker/PickerSearch';
import { usePagedList } from '@/components/lists/usePagedList';
import { Page } from '@/components/page/Page';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { getCustomerBylevel } from '@/core/api/memberReferralApi';
import { readAmount } from '@/core/format/amount';
import { toSearchText } from '@/core/format/searchText';
import type { Numeric } from '@/core/trading/types';

import { ClientList } from './ClientList';

const PAGE_SIZE = 14;
const LEVELS = ['level1', 'level2', 'level3'] as const;

/** The customers whom the member has brought, those whom these have brought, and theirs. */
export default function MyClient() {
  const { t } = useTranslation('myClient');
  const [tab, setTab] = useState(0);
  const [search, setSearch] = useState('');
  const list = usePagedList({
    query: { level: tab + 1, unique_identifier: toSearchText(search) },
    load: async (query, { page, pageSize }) => {
      const { data } = await getCustomerBylevel({
        ...query,
        is_true: true,
        page,
        page_size: pageSize,
      });
      return {
        rows: data.list,
        hasMore: data.list.length === pageSize,
        clients: data.total,
        newClients: data.month_total_number,
        query: JSON.stringify(query),
      };
    },
    idOf: ({ id }) => id,
    pageSize: PAGE_SIZE,
    keepsRows: true,
  });

  return (
    <Page
      title={t('myClientsTitle')}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      <View className="bg-background-0">
        <ScrollableTabBar
          tabs={LEVELS.map((level) => ({ key: level, title: t(level) }))}
          activeTab={tab}
          onTabChange={setTab}
          isShowDivider={false}
        />
      </View>
      <View className="flex-1 gap-3 px-3 pb-3">
        <PickerSearch
          value={search}
          placeholder={t('searchPlaceholder')}
          onChangeText={setSearch}
        />
        <View className="flex-row gap-3">
          <Counter label={t('clientTotal')} count={list.newestPage?.clients} />
          <Counter label={t('monthNew')} count={list.newestPage?.newClients} />
        </View>
        {/* Other clients are read from the first one on. */}
        <ClientList key={list.firstPage?.query} list={list} />
      </View>
    </Page>
  );
}

const Counter = ({ label, count }: { label: string; count: Numeric | undefined }) => (
  <View className="flex-1 gap-1 rounded-lg bg-background-0 p-3">
    <Text className="text-xs text-text-600">{label}</Text>
    <Text className="text-lg font-semibold text-text-950">
      {readAmount(count)?.toFixed(0) ?? '-'}
    </Text>
  </View>
);
