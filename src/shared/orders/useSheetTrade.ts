import { useLatest } from '@/core/hooks/useLatest';
import { useMayTrade } from '@/shared/trading/useMayTrade';

type MayTrade = ReturnType<typeof useMayTrade>;

/** `useMayTrade` for a sheet: what is allowed only after the member has closed it does not happen. */
export function useSheetTrade(
  { isOpen }: { isOpen: boolean },
  conditions?: Parameters<typeof useMayTrade>[0],
): MayTrade {
  const isStillOpen = useLatest(isOpen);
  const { ifAllowed, isAsking } = useMayTrade(conditions);
  return {
    isAsking,
    ifAllowed: (action) =>
      ifAllowed((account) => (isStillOpen.current ? action(account) : undefined)),
  };
}
