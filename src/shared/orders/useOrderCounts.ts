import type { OrderTab, PageSource } from '@/core/trading/constants';
import { useAppSelector } from '@/store/hooks';
import { selectIsAccountAwaited } from '@/store/slice/AccountSlice';
import {
  selectOrderNumberBySource,
  selectPeddingOrderNumberBySource,
} from '@/store/slice/OrderSlice';

/** How many orders the tabs of a trading view tell of: nothing until the account has come. */
export function useOrderCounts(source: PageSource): Partial<Record<OrderTab, number>> {
  const isAwaited = useAppSelector(selectIsAccountAwaited);
  const positions = useAppSelector(selectOrderNumberBySource(source));
  const pending = useAppSelector(selectPeddingOrderNumberBySource(source));
  return isAwaited ? {} : { positions, pending };
}
