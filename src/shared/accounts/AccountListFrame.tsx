import type { ReactElement } from 'react';
import { View } from 'react-native';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { SheetFlatList } from '@/components/sheets/SheetScroll';
import { Loading } from '@/components/widgets/Loading';
import type { TradingAccountRecord } from '@/core/trading/types';

import type { AccountList } from './useAccountLists';

interface AccountListFrameProps {
  list: AccountList;
  renderCard: (account: TradingAccountRecord) => ReactElement;
}

/** One of the account lists, also while there is nothing to list. */
export function AccountListFrame({
  list: { records, state, reload },
  renderCard,
}: AccountListFrameProps) {
  if (state === 'loading') return <Loading />;
  if (state === 'failed') return <LoadFailedView onRetry={reload} />;
  return (
    <SheetFlatList
      data={records}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => renderCard(item)}
      ItemSeparatorComponent={Gap}
      ListEmptyComponent={<NoDataView className="py-16" />}
      contentContainerClassName="p-4"
    />
  );
}

const Gap = () => <View className="h-3" />;
