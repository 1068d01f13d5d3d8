import type { ReactElement, ReactNode } from 'react';

import type { PagedListResult } from '@/components/lists/usePagedList';

/**
 * What stands under one tab of a product's page: the rows of a list below a heading, or a heading alone.
 * All tabs share one scrolling list with the product's picture at its top.
 */
export interface TabContent<Row = never> {
  header?: ReactNode;
  list?: PagedListResult<Row, unknown>;
  renderItem?: (row: Row, index: number) => ReactElement;
}
