import { useTranslation } from 'react-i18next';

import { useLoaded } from '@/components/lists/useLoaded';
import { usePagedList } from '@/components/lists/usePagedList';
import { cancelPammSignal } from '@/core/api/pammApi';
import { getMyPubList, getMyPubTradeSum } from '@/core/api/pammManagerApi';
import { SIGNAL_EDIT_TYPE } from '@/core/api/signalProfileApi';
import { useAppEvent } from '@/core/hooks/useAppEvent';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { usePublishAudit } from '../../pieces/publish/usePublishAudit';
import { pulledWith } from '../../pieces/pulledWith';
import { Config, useListConfig } from '../listConfig';
import { useFilters } from '../useFilters';

import { auditsOf, CLOSED, findProduct, isClosed, productId, renewProducts } from './products';

/** The products that the member manages, and what they hold and bring together. */
export function useProducts() {
  const filters = useFilters();
  const totals = useLoaded([], getMyPubTradeSum);
  const list = usePagedList({
    query: filters.query,
    async load({ status, period }, { page, pageSize }) {
      const { data } = await getMyPubList({
        page,
        page_size: pageSize,
        ...(status !== '' && { signal_search_status: status }),
        ...period,
      });
      const { list: rows, config, ...shared } = data;
      Config.setConfig(config);
      return { rows, ...shared };
    },
    idOf: ({ uuid }) => uuid,
  });
  useAppEvent('PammPublish:refresh', () => {
    list.reload();
    return totals.refresh();
  });
  return { filters, totals, list: pulledWith(list, totals), config: useListConfig() };
}

export type Products = ReturnType<typeof useProducts>;

/** Stands for a product that no list has any more. */
const WITHDRAWN = { uuid: '', signal_search_status: CLOSED };

/** What reviews say of the products in a list. */
export function useProductAudit({ list, config }: Products) {
  const { t } = useTranslation('pamm');
  const { navigate } = useAppNavigation();
  return usePublishAudit({
    list,
    idOf: productId,
    auditsOf,
    editType: SIGNAL_EDIT_TYPE.PAMM,
    cancelPublication: (signal_id) => cancelPammSignal({ signal_id }),
    isCancelled: isClosed,
    find: async (id) =>
      (await findProduct((product) => String(productId(product)) === String(id))) ?? WITHDRAWN,
    place: t('releasePamm.title'),
    onWithdrawn: renewProducts,
    onModify: (product, reject_reason) =>
      navigate('editPamm', {
        uuid: product.uuid,
        data: product,
        pamm_edit_rate: config?.pamm_edit_rate,
        reject_reason,
      }),
  });
}
