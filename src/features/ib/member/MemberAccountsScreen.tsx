import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { PagedList } from '@/components/lists/PagedList';
import { usePagedList } from '@/components/lists/usePagedList';
import { Page } from '@/components/page/Page';
import { Card } from '@/components/widgets/Card';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import { getMemberMtAccounts, type MemberMtAccount } from '@/core/api/ibCustomersApi';
import { timestampToFullDateTime } from '@/core/format/date';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { MemberHeader } from '../pieces/MemberHeader';

import { getMtServerDisplayName } from './serverName';

function AccountCard({ account }: { account: MemberMtAccount }) {
  const { t } = useTranslation('ibCustomer', { keyPrefix: 'tradeAccount' });
  const facts = [
    [t('hb1'), account.currency],
    [t('yue2'), account.balance],
    [t('server3'), getMtServerDisplayName(account)],
    [t('kh4'), timestampToFullDateTime(account.create_time)],
  ];
  return (
    <Card size="sm" className="mb-3 gap-4">
      <View className="flex-row items-start justify-between gap-3">
        <View className="min-w-0 shrink gap-1">
          <Text className="text-sm font-semibold text-text-900">{account.account_name}</Text>
          <Text className="text-xs text-text-600">
            {account.mt_type} | {account.loginid}
          </Text>
        </View>
        <StatusBadge tone="primary" text={account.open_account_type || '0'} />
      </View>
      <View className="flex-row flex-wrap gap-y-4">
        {facts.map(([label, value]) => (
          <View key={label} className="w-1/2 gap-1 pe-2">
            <Text className="text-xs text-text-600">{label}</Text>
            <Text className="text-sm text-text-900">{value}</Text>
          </View>
        ))}
      </View>
    </Card>
  );
}

/** The trading accounts of one customer. */
export default function MemberAccountsScreen() {
  const { t } = useTranslation('ibCustomer');
  const { params } = useAppRoute('tradeAccount');
  const list = usePagedList({
    query: params.member_id,
    async load(member_id, { page, pageSize }) {
      const { data } = await getMemberMtAccounts({ page, page_size: pageSize, member_id });
      const rows = data.data;
      return { rows, hasMore: rows.length === pageSize };
    },
  });
  return (
    <Page
      title={t('tradeAccount.title')}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      <View className="bg-background-0 p-4">
        <MemberHeader memberId={params.member_id} {...params} />
      </View>
      <PagedList
        list={list}
        contentClassName="p-3"
        renderItem={(account) => <AccountCard account={account} />}
      />
    </Page>
  );
}
