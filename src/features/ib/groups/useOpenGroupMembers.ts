import { useState } from 'react';

import { periodOf } from '@/components/forms/dateRange';
import { useReturn } from '@/components/hooks/useReturn';
import { useSearchedList } from '@/components/lists/useSearchedList';
import { getOpenAccountList, type OpenGroupMember } from '@/core/api/ibInvitesApi';
import { toSearchText } from '@/core/format/searchText';
import { useAppActive } from '@/core/hooks/useAppActive';
import { useChangeEnd } from '@/shared/changes/useRecordChange';

import { createSavedValues, loadRecords } from '../pieces/savedValues';

import { groupNames } from './groupTexts';
import { NO_OPEN_GROUP_FILTER } from './OpenGroupFilterSheet';

const idOf = ({ member_id }: OpenGroupMember) => member_id;

const useSavedGroups = createSavedValues<OpenGroupMember, string[]>(idOf);

/** Members and the groups in which they may open accounts. */
export function useOpenGroupMembers() {
  const [level, setLevel] = useState('1');
  const [keyword, setKeyword] = useState('');
  const [filter, setFilter] = useState(NO_OPEN_GROUP_FILTER);
  const list = useSearchedList({
    query: { level, user_type: filter.role, ...periodOf(filter.registered) },
    search: keyword,
    async load({ search, ...query }, { page, pageSize }) {
      const keyword = toSearchText(search);
      const request = { ...query, keyword, page, page_size: pageSize };
      const rows = await loadRecords(async () => (await getOpenAccountList(request)).data.list);
      return { rows, hasMore: rows?.length === pageSize };
    },
    idOf,
  });
  useReturn(list.renew);
  // A member's groups are saved all at once, and another device may have given some meanwhile.
  useAppActive((wasInBackground) => {
    if (wasInBackground) void list.renew();
  });
  useChangeEnd('openGroups', list.renew);
  const { savedFor, save } = useSavedGroups();
  return {
    list,
    level,
    setLevel,
    keyword,
    setKeyword,
    filter,
    setFilter,
    /** The names of the groups that a member has. */
    groupsOf: (member: OpenGroupMember) => savedFor(member) ?? groupNames(member.tags),
    keepGroups: save,
  };
}
