import { useLatest } from '@/core/hooks/useLatest';
import { useMayTrade } from '@/shared/trading/useMayTrade';

/** `useMayTrade` for a sheet: what is allowed only after the member has closed it does not happen. */
export function useSheetTrade(
  { isOpen }: { isOpen: boolean },
  conditions: Omit<Parameters<typeof useMayTrade>[0], 'isWanted'>,
): ReturnType<typeof useMayTrade> {
  const isStillOpen = useLatest(isOpen);
  return useMayTrade({ ...conditions, isWanted: () => isStillOpen.current });
}
