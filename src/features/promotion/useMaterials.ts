import { useState } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import { usePagedList } from '@/components/lists/usePagedList';
import {
  getMaterialList,
  initPromoSearch,
  type PromoMaterial,
  type PromoOption,
} from '@/core/api/promotionApi';

import { MATERIAL_KINDS, type MaterialFilter, type MaterialKind } from './materialKinds';

interface Search {
  kind: MaterialKind;
  chosen: { [Filter in MaterialFilter]?: PromoOption };
}

export interface MaterialRow extends PromoMaterial {
  /** What it was loaded as: another kind may have been chosen since. */
  kind: MaterialKind;
}

/** The materials of one kind, and what the partner looks for among them. */
export function useMaterials() {
  const [search, setSearch] = useState<Search>({ kind: MATERIAL_KINDS[0]!, chosen: {} });
  const options = useLoaded([search.kind.label], ([label]) => initPromoSearch({}, label));

  const list = usePagedList({
    query: search,
    keepsRows: true,
    idOf: ({ uuid }: MaterialRow) => uuid,
    async load(search, { page, pageSize }) {
      const { kind, chosen } = search;
      const query = {
        page,
        page_size: pageSize,
        activity_type: chosen.activitys?.value ?? '',
        size: chosen.sizes?.value ?? '',
        lang: chosen.langs?.value ?? '',
      };
      const { data } = await getMaterialList(query, kind.label);
      return {
        rows: data.list.map((material) => ({ ...material, kind })),
        hasMore: page * pageSize < data.total,
        search: JSON.stringify(search),
      };
    },
  });
  return {
    kind: search.kind,
    openKind: (kind: MaterialKind) => kind !== search.kind && setSearch({ kind, chosen: {} }),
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
