import { useState } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import { usePagedList } from '@/components/lists/usePagedList';
import {
  getMaterialList,
  initPromoSearch,
  type PromoMaterial,
  type PromoOption,
} from '@/core/api/promotionApi';

import { MATERIAL_KINDS, type MaterialFilter } from './materialKinds';

interface Search {
  /** The place of the kind among all. */
  tab: number;
  chosen: { [Filter in MaterialFilter]?: PromoOption };
}

export interface MaterialRow extends PromoMaterial {
  /** The tab that it was loaded for, which may not be the one that is chosen by now. */
  tab: number;
}

/** The materials of one kind, and what the partner looks for among them. */
export function useMaterials() {
  const [search, setSearch] = useState<Search>({ tab: 0, chosen: {} });
  const { label } = MATERIAL_KINDS[search.tab]!;
  const options = useLoaded([label], ([kind]) => initPromoSearch({}, kind));

  const list = usePagedList({
    query: search,
    keepsRows: true,
    keyOf: ({ uuid }: MaterialRow) => uuid,
    async load(search, { page, pageSize }) {
      const { tab, chosen } = search;
      const query = {
        page,
        page_size: pageSize,
        activity_type: chosen.activitys?.value ?? '',
        size: chosen.sizes?.value ?? '',
        lang: chosen.langs?.value ?? '',
      };
      const { data } = await getMaterialList(query, MATERIAL_KINDS[tab]!.label);
      return {
        rows: data?.list?.map((material) => ({ ...material, tab })),
        hasMore: page * pageSize < (data?.total ?? 0),
        search: JSON.stringify(search),
      };
    },
  });
  return {
    tab: search.tab,
    openTab: (tab: number) => tab !== search.tab && setSearch({ tab, chosen: {} }),
    chosen: search.chosen,
    /** Without an option the filter lets everything through. */
    choose: (filter: MaterialFilter, option: PromoOption | undefined) =>
      setSearch({ ...search, chosen: { ...search.chosen, [filter]: option } }),
    options,
    list,
    /** Changes when the rows of another search come, which are read from the first one on. */
    listKey: list.firstPage?.search,
  };
}
