import { useState } from 'react';

import { periodOf } from '@/components/forms/dateRange';
import { getOpenAccountList, type OpenGroupMember } from '@/core/api/ibInvitesApi';

import { useSearchedList } from '../pieces/useSearchedList';

import { groupNames } from './groupTexts';
import { NO_OPEN_GROUP_FILTER } from './OpenGroupFilterSheet';

/** Members and the groups in which they may open accounts. */
export function useOpenGroupMembers() {
  const [level, setLevel] = useState('1');
  const [keyword, setKeyword] = useState('');
  const [filter, setFilter] = useState(NO_OPEN_GROUP_FILTER);
  const list = useSearchedList({
    query: { level, user_type: filter.role, ...periodOf(filter.registered) },
    search: keyword,
    async load({ search, ...query }, { page, pageSize }) {
      const { data } = await getOpenAccountList({
        ...query,
        page,
        page_size: pageSize,
        keyword: search,
      });
      const rows = data.list ?? [];
      return { rows, hasMore: rows.length === pageSize };
    },
    keyOf: ({ member_id }: OpenGroupMember) => member_id,
  });
  /** By the record that they were saved for: a list loaded since knows better. */
  const [saved, setSaved] = useState<ReadonlyMap<OpenGroupMember, string[]>>(new Map());
  return {
    list,
    level,
    setLevel,
    keyword,
    setKeyword,
    filter,
    setFilter,
    groupsOf: (member: OpenGroupMember) => saved.get(member) ?? groupNames(member.tags),
    keepGroups: (member: OpenGroupMember, names: string[]) =>
      setSaved((saved) => new Map(saved).set(member, names)),
  };
}
