import type { ReactNode } from 'react';

import type { PageSource } from '@/core/trading/constants';

import type { OrderSheets } from './orderSheets';

interface FundFlowListProps {
  pageSource: PageSource;
  /** Stands above the rows and scrolls with them. */
  header?: ReactNode;
  sheets: OrderSheets;
}

/** The movements of money of the current account. Who wants them loaded afresh gives the list a new key. */
export function FundFlowList(_props: FundFlowListProps) {
  return null;
}
