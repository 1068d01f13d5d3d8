import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { usePagedList } from '@/components/lists/usePagedList';
import { SegmentedControl } from '@/components/ui/SegmentedControl';
import { getMoneyChangeDetailApi } from '@/core/api/tradeApi';
import type { MoneyChangeRecord } from '@/core/trading/types';
import { MovementCard } from '@/shared/funding/MovementCard';
import { movementId } from '@/shared/funding/movementTexts';
import { PAGE_SIZE } from '@/shared/trading/loadOrders';

import { useHistoryAccount } from './closedOrders';
import { OrderList } from './OrderList';
import type { OrderSheets } from './orderSheets';

export const INCOME = 2;
const EXPENSE = 1;
export type Direction = typeof INCOME | typeof EXPENSE;

interface FundFlow {
  /** Without one all movements are listed. */
  from?: Direction;
  /** Another number loads the movements afresh. */
  loads: number;
  /** False loads nothing. */
  isWanted?: boolean;
}

/** The movements of money of the current account. */
export function useFundFlow({ from, loads, isWanted = true }: FundFlow) {
  const account = useHistoryAccount();
  return usePagedList({
    query: isWanted && account ? { ...account, from, loads } : null,
    pageSize: PAGE_SIZE,
    async load({ loginid, server_id, from }, { page, pageSize }) {
      const { data } = await getMoneyChangeDetailApi({
        loginid,
        server_id,
        from,
        page,
        page_size: pageSize,
        search_member: '',
      });
      const rows = data.data;
      return { rows, hasMore: rows.length === PAGE_SIZE };
    },
    idOf: movementId,
  });
}

interface FundItemProps {
  record: MoneyChangeRecord;
  sheets: OrderSheets;
}

export const FundItem = ({ record, sheets }: FundItemProps) => (
  <View className="pb-3">
    <MovementCard
      record={record}
      scope="account"
      onPress={() => sheets.open({ kind: 'movement', record })}
    />
  </View>
);

interface FundFlowListProps extends Pick<FundFlow, 'loads'> {
  from: Direction;
  onFrom: (from: Direction) => void;
  /** Stands above the rows and scrolls with them. */
  header?: ReactNode;
  sheets: OrderSheets;
}

/** What came into the current account, or what left it. */
export function FundFlowList({ from, onFrom, header, sheets, loads }: FundFlowListProps) {
  const { t } = useTranslation('assetsPandect', { keyPrefix: 'ListDownSelect' });
  return (
    <OrderList
      list={useFundFlow({ from, loads })}
      header={
        <>
          {header}
          <SegmentedControl
            values={[t('incomeDetails'), t('expenseDetails')]}
            selectedIndex={from === INCOME ? 0 : 1}
            onChange={(index) => onFrom(index === 0 ? INCOME : EXPENSE)}
            className="mb-3"
          />
        </>
      }
      renderItem={(record) => <FundItem record={record} sheets={sheets} />}
    />
  );
}
