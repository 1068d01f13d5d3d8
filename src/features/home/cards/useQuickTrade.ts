import { useIsHere } from '@/components/hooks/useIsHere';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { TRADE_MODE } from '@/core/trading/constants';
import { hasTradingAccount } from '@/shared/trading/hasTradingAccount';
import { useMayTrade } from '@/shared/trading/useMayTrade';
import { store } from '@/store';
import { selectTradeMode } from '@/store/slice/AccountSlice';

/** Opens the member's page for orders once the account may trade; otherwise it is told why not. */
export function useQuickTrade() {
  const { navigate } = useAppNavigation();
  const mayTrade = useMayTrade({ needsTradePermission: true, scene: null, isOrder: false });
  const isHere = useIsHere();
  const [isAsking, setAsking, isAskingNow] = useSyncedState(false);

  return {
    isAsking: isAsking || mayTrade.isAsking,
    async quickTrade(): Promise<void> {
      if (isAskingNow.current) return;
      setAsking(true);
      const hasAccount = await hasTradingAccount(() => isHere.current);
      setAsking(false);
      if (!hasAccount) return;
      mayTrade.ifAllowed(() => {
        const isStandard = selectTradeMode(store.getState()) === TRADE_MODE.STANDARD;
        navigate(isStandard ? 'trade' : 'kline');
      });
    },
  };
}
