import type { OrderTab, PageSource } from '@/core/trading/constants';
import { useAppSelector } from '@/store/hooks';
import { selectAccountLoginId, selectIsAccountAwaited } from '@/store/slice/AccountSlice';
import { selectOrderNumberObj, selectPeddingOrderNumberObj } from '@/store/slice/OrderSlice';

/** How many orders the tabs of a trading view tell of. Those of an account have no number until it has come. */
export function useOrderCounts(source: PageSource): Partial<Record<OrderTab, number>> {
  const hasAccount = Number(useAppSelector(selectAccountLoginId)) !== 0;
  const isAwaited = useAppSelector(selectIsAccountAwaited);
  const unknown = hasAccount || isAwaited ? undefined : 0;
  return {
    positions: useAppSelector((state) => selectOrderNumberObj(state)[source]) ?? unknown,
    pending: useAppSelector((state) => selectPeddingOrderNumberObj(state)[source]) ?? unknown,
  };
}
