import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { PagedList } from '@/components/lists/PagedList';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { ReleaseItem } from '../../pieces/ReleaseItem';

import { headOf } from './productHead';
import { hasBadge, PUBLISH_SUBSCRIPTION_STATUS_FILTERS, searchStatusOf } from './products';
import { ProductTotals } from './ProductTotals';
import { useProductAudit, type Products } from './useProducts';

/** The products that the member manages. */
export function ProductList({ products }: { products: Products }) {
  const { t } = useTranslation('pamm');
  const { navigate, goToPammDetail } = useAppNavigation();
  const audit = useProductAudit(products);
  const { list, filters, totals, config } = products;
  return (
    <>
      <PagedList
        list={list}
        contentClassName="gap-3 p-3"
        header={
          <View className="gap-3">
            <ProductTotals totals={totals} fees={list.newestPage?.summary} />
            {filters.byStatus(t('publishSubscription.labels.status'), [
              { label: t('publishSubscription.filters.all'), value: '' },
              ...PUBLISH_SUBSCRIPTION_STATUS_FILTERS.map(({ labelKey, value }) => ({
                label: t(labelKey),
                value,
              })),
            ])}
          </View>
        }
        renderItem={(product) => (
          <ReleaseItem
            {...headOf(product, t, hasBadge(product))}
            onOpenProduct={() => goToPammDetail(product.uuid, undefined, searchStatusOf(product))}
            onPress={() => navigate('releasePammDetail', { data: product, config })}
          >
            {audit.rowsOf(product)}
          </ReleaseItem>
        )}
      />
      {audit.sheet}
    </>
  );
}
