import { useIsHere } from '@/components/hooks/useIsHere';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { TRADE_MODE } from '@/core/trading/constants';
import { hasTradingAccount } from '@/shared/trading/hasTradingAccount';
import { NEW_ORDER } from '@/shared/trading/presses';
import { useTradePress } from '@/shared/trading/useTradePress';
import { store } from '@/store';
import { selectTradeMode } from '@/store/slice/AccountSlice';

/** Opens the member's page for orders once the account may trade; otherwise it is told why not. */
export function useQuickTrade() {
  const { navigate } = useAppNavigation();
  const { press, isBusy } = useTradePress({ tickets: NEW_ORDER });
  const isHere = useIsHere();
  const [isAsking, setAsking, isAskingNow] = useSyncedState(false);

  return {
    isAsking: isAsking || isBusy,
    async quickTrade(): Promise<void> {
      if (isAskingNow.current) return;
      setAsking(true);
      const hasAccount = await hasTradingAccount(() => isHere.current);
      setAsking(false);
      if (!hasAccount) return;
      press({
        aim: 'open',
        isOrder: false,
        asks: ['deposit'],
        act() {
          const isStandard = selectTradeMode(store.getState()) === TRADE_MODE.STANDARD;
          navigate(isStandard ? 'trade' : 'kline');
        },
      });
    },
  };
}
