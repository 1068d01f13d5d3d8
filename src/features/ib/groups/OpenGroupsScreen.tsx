/*
 * Lists members with their groups and lets the user search, filter and edit them. One hook holds
 * the list, the level, the keyword, the filter and the names of the groups, and the controls here
 * write to it. The filter sheet and the editor are rendered once beside the list and opened from
 * it. What the editor saves goes back to the hook, from which the cards read their groups.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { SearchField } from '@/components/forms/SearchField';
import { PagedList } from '@/components/lists/PagedList';
import { rowNow } from '@/components/lists/rowKeys';
import { useLoaded } from '@/components/lists/useLoaded';
import { Page } from '@/components/page/Page';
import { useOpening } from '@/components/sheets/useOpening';
import { GlyphButton } from '@/components/widgets/GlyphButton';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { getAgentGroupAuth, type OpenGroupMember } from '@/core/api/ibInvitesApi';

import { OpenGroupCard } from './OpenGroupCard';
import { OpenGroupFilterSheet } from './OpenGroupFilterSheet';
import { OpenGroupsSheet } from './OpenGroupsSheet';
import { useOpenGroupMembers } from './useOpenGroupMembers';

/**
 * The key is the level that the hook takes, while the place is the tab's index, and the two
 * differ: level '0' stands at index 2. Code that needs one from the other has to look it up here.
 */
const LEVELS = [
  { key: '1', title: 'accountManage.filters.direct' },
  { key: '2', title: 'accountManage.filters.indirect' },
  { key: '0', title: 'accountManage.filters.all' },
] as const;

/** Who below the broker may open accounts in which groups. */
export default function OpenGroupsScreen() {
  const { t } = useTranslation('ibCustomer');
  // The tabs appear only once the answer holds something truthy; until then the list goes by the
  // level the hook already has.
  const maySeeLevels = Boolean(useLoaded([], getAgentGroupAuth).data);
  const members = useOpenGroupMembers();
  // The keyword changes with the typing, whereas the field's search action calls list.ask.
  const { list, level, keyword } = members;
  // Its key remounts the filter sheet per opening, so the draft starts from the applied filter.
  // The prefixes "filter" and "editor" keep the two siblings' keys apart when both counters stand
  // at the same number.
  const filterSheet = useOpening();
  // Remembers whose card was pressed. The groups given to the editor aren't taken from that
  // remembered member directly but looked up on each render through rowNow and groupsOf, the
  // latter being what the cards use too.
  const editor = useOpening<OpenGroupMember>();
  return (
    <Page
      title={t('invite.accountManage')}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      <View className="bg-background-0 pb-2">
        {maySeeLevels && (
          <ScrollableTabBar
            tabs={LEVELS.map(({ key, title }) => ({ key, title: t(title) }))}
            activeTab={LEVELS.findIndex(({ key }) => key === level)}
            onTabChange={(index) => members.setLevel(LEVELS[index]!.key)}
            tabWidth="snug"
            isShowDivider={false}
            className="pb-2"
          />
        )}
        <View className="flex-row items-center gap-1 px-3">
          <View className="flex-1">
            <SearchField
              placeholder={t('accountOpen.searchPlaceholder')}
              text={keyword}
              onChange={members.setKeyword}
              onSearch={list.ask}
            />
          </View>
          <GlyphButton
            glyph="filter"
            label={t('filter.title')}
            isActive={Boolean(members.filter.role || members.filter.registered.start)}
            onPress={() => filterSheet.open()}
          />
        </View>
      </View>
      <PagedList
        list={list}
        contentClassName="p-3"
        renderItem={(member) => (
          <OpenGroupCard
            member={member}
            groups={members.groupsOf(member)}
            onEdit={() => editor.open(member)}
          />
        )}
      />
      <OpenGroupFilterSheet
        key={`filter ${filterSheet.key}`}
        isOpen={filterSheet.isOpen}
        onClose={filterSheet.close}
        applied={members.filter}
        onApply={members.setFilter}
      />
      {editor.subject && (
        <OpenGroupsSheet
          key={`editor ${editor.key}`}
          isOpen={editor.isOpen}
          onClose={editor.close}
          member={editor.subject}
          groups={members.groupsOf(rowNow(list, editor.subject))}
          onSaved={members.keepGroups}
        />
      )}
    </Page>
  );
}
