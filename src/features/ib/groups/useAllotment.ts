import { useState } from 'react';

import { searchByLabel } from '@/components/forms/picker/options';
import { usePagedList, type PagedListResult } from '@/components/lists/usePagedList';
import { getMyGroupList, getMyMemberList } from '@/core/api/ibInvitesApi';
import type { Id } from '@/core/api/shapes';
import { toSearchText } from '@/core/format/searchText';

import { groupChoices } from './openGroups';

/** What a picker offers. */
export interface Choice {
  label: string;
  value: Id;
}

/** Who is to get which groups. It outlives the form until it has been sent. */
export interface Allotment {
  members: readonly Choice[];
  groups: readonly Choice[];
}

export const NO_ALLOTMENT: Allotment = { members: [], groups: [] };

const PAGE_SIZE = 20;

/** What was found, and what has been chosen from earlier finds: each once. */
const withChosen = (found: readonly Choice[], chosen: readonly Choice[]): Choice[] => [
  ...found,
  ...chosen.filter(({ value }) => !found.some((choice) => choice.value === value)),
];

/** For a `MultiSelect` whose options come page by page. */
const pagingOf = ({
  status,
  hasMore,
  loadMore,
  retry,
  refresh,
}: Pick<PagedListResult<Choice>, 'status' | 'hasMore' | 'loadMore' | 'retry' | 'refresh'>) => ({
  pageSize: PAGE_SIZE,
  hasMore,
  loadingMore: status === 'loading' || status === 'loadingMore',
  onLoadMore: loadMore,
  onRetry: retry,
  refreshing: status === 'refreshing',
  onRefresh: () => void refresh(),
});

const useMemberChoices = (search: string) =>
  usePagedList({
    query: toSearchText(search),
    pageSize: PAGE_SIZE,
    async load(search, { page, pageSize }) {
      const { data } = await getMyMemberList({
        page,
        page_size: pageSize,
        ...(search && { search }),
      });
      const rows = data.list.map(({ member_id, nickname, email }) => ({
        label: nickname || email || String(member_id),
        value: member_id,
      }));
      return { rows, hasMore: rows.length === pageSize };
    },
    idOf: ({ value }: Choice) => value,
  });

const useGroupChoices = () =>
  usePagedList({
    query: 'all',
    pageSize: PAGE_SIZE,
    async load(_, { page, pageSize }) {
      const { data } = await getMyGroupList({ page, page_size: pageSize });
      return { rows: groupChoices(data), hasMore: data.length === pageSize };
    },
    idOf: ({ value }: Choice) => value,
  });

/** Whom groups can be given to, and which. The server finds members, the phone groups. */
export function useAllotmentChoices({ members, groups }: Allotment) {
  const [memberSearch, searchMembers] = useState('');
  const [groupSearch, searchGroups] = useState('');
  const memberList = useMemberChoices(memberSearch);
  const groupList = useGroupChoices();
  const found = searchByLabel(groupList.rows, groupSearch.trim());
  return {
    members: {
      options: withChosen(memberList.rows, members),
      onSearchChange: searchMembers,
      searchLoading: memberList.status === 'loading',
      ...pagingOf(memberList),
    },
    groups: {
      options: withChosen(found, groups),
      onSearchChange: searchGroups,
      ...pagingOf(groupList),
    },
  };
}
