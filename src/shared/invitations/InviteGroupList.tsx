import { useState } from 'react';
import { View } from 'react-native';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { useLoaded } from '@/components/lists/useLoaded';
import { SheetFlatList } from '@/components/sheets/SheetScroll';
import { Loading } from '@/components/widgets/Loading';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { getInviteUrlNew, type InviteUrlInfo } from '@/core/api/memberReferralApi';

import { InviteGroupRow } from './InviteGroupRow';
import {
  findInviteGroup,
  readInviteServers,
  type InviteGroup,
  type InviteGroupKey,
  type InviteServer,
} from './inviteGroups';

export interface InviteGroupListProps {
  /** The groups as the server lists them; they are loaded where there are none. */
  initialSelectData?: InviteUrlInfo['invite_list'];
  /** The chosen group, or its name where no more is known; else the first one is marked. */
  selected?: InviteGroupKey | string;
  onSelect: (group: InviteGroup) => void;
  /** Hears which server's groups the member turns to. */
  onServerChange?: (server: InviteServer) => void;
}

/** The invite groups, one tab for each trading server. */
export function InviteGroupList({
  initialSelectData,
  selected,
  onSelect,
  onServerChange,
}: InviteGroupListProps) {
  const own = useLoaded(initialSelectData?.length ? null : [], getInviteUrlNew);
  const servers = readInviteServers(
    initialSelectData?.length ? initialSelectData : own.data?.invite_list,
  );
  const marked = findInviteGroup(servers, selected) ?? servers[0]?.groups[0];

  const [pressedTab, setPressedTab] = useState<number>();
  const tab =
    pressedTab ??
    Math.max(
      0,
      servers.findIndex(({ groups }) => marked && groups.includes(marked)),
    );

  if (own.status === 'loading') return <Loading />;
  if (own.status === 'failed') return <LoadFailedView onRetry={own.reload} />;
  return (
    <View className="flex-1">
      {servers.length > 0 && (
        <ScrollableTabBar
          tabs={servers.map(({ exchange_name, server_id }) => ({
            key: String(server_id),
            title: exchange_name,
          }))}
          activeTab={tab}
          activeTitleClass="font-bold text-primary-950"
          onTabChange={(index) => {
            setPressedTab(index);
            onServerChange?.(servers[index]!);
          }}
        />
      )}
      <SheetFlatList
        data={servers[tab]?.groups}
        keyExtractor={({ tag, code }) => `${tag}/${code}`}
        renderItem={({ item }) => (
          <InviteGroupRow group={item} isChosen={item === marked} onPress={() => onSelect(item)} />
        )}
        ListEmptyComponent={<NoDataView className="py-10" />}
        className="mt-3 grow-0 rounded-lg bg-background-50"
        contentContainerClassName="p-1"
      />
    </View>
  );
}
