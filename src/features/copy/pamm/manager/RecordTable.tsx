import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { InfoList, type InfoListRow } from '@/components/lists/InfoList';
import { PagedList } from '@/components/lists/PagedList';
import type { Column } from '@/components/lists/RecordRow';
import { useRecordRows } from '@/components/lists/useRecordRows';
import type { SearchedList } from '@/components/lists/useSearchedList';

import type { Filters } from '../useFilters';

import { ProductInfo, type ProductInfoProps } from './ProductInfo';

interface RecordTableProps<Row> extends ProductInfoProps {
  filters: Filters;
  list: SearchedList<Row>;
  columns: readonly Column<Row>[];
  /** What a press on a row unfolds. */
  detailsOf: (row: Row) => InfoListRow[];
}

/** A table about the investors of a product, below what the product says of itself. */
export function RecordTable<Row>({
  filters,
  list,
  columns,
  detailsOf,
  ...info
}: RecordTableProps<Row>) {
  const { t } = useTranslation('pamm');
  const { head, renderItem } = useRecordRows({
    list,
    columns,
    details: (row) => <InfoList gap={2} data={detailsOf(row)} />,
  });
  return (
    <PagedList
      list={list}
      hasFields
      endThreshold={0.1}
      contentClassName="p-3"
      header={
        <View className="gap-3">
          <ProductInfo {...info} />
          {filters.byName(t('subscriptionCustomers.labels.customerName'), {
            onSearch: list.ask,
            onBlur: list.catchUp,
          })}
          <View className="rounded-t-lg bg-background-0">{head}</View>
        </View>
      }
      renderItem={(row, place) => <View className="bg-background-0">{renderItem(row, place)}</View>}
    />
  );
}
