import { useState } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import { usePagedList } from '@/components/lists/usePagedList';
import {
  getMemberLevelListApi,
  getMemberLevelTotalApi,
  type MemberLevelRecord,
} from '@/core/api/ibCustomersApi';
import type { Id } from '@/core/api/shapes';

/** Where a customer stands in the network: the levels around them, and the members of one of these. */
export function useLevels(memberId: Id) {
  const root = useLoaded([memberId], ([id]) => getMemberLevelTotalApi({ member_id: String(id) }));
  /** Whose level is shown; without it that of the customer. */
  const [chosen, setChosen] = useState<{ memberId: Id; level: number }>();
  const shown = chosen ?? (root.data && { memberId, level: root.data.level_now });

  const members = usePagedList({
    query: shown ?? null,
    async load({ memberId, level }, { page, pageSize }) {
      const { data } = await getMemberLevelListApi({
        member_id: Number(memberId),
        level,
        page,
        page_size: pageSize,
      });
      return { rows: data.list };
    },
    idOf: ({ member_id }: MemberLevelRecord) => member_id,
  });

  return {
    root,
    /** From 1. */
    levels: Array.from({ length: root.data?.level_num ?? 0 }, (_, index) => index + 1),
    shown,
    members,
    /** Shows a level of the customer's own network again. */
    goTo: (level: number) => setChosen({ memberId, level }),
    /** Shows those whom a member has brought. */
    goBelow: (memberId: Id) => shown && setChosen({ memberId, level: shown.level + 1 }),
  };
}
