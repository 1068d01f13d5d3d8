import { useRef } from 'react';

import { useIsHere } from '@/components/hooks/useIsHere';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { TRADE_MODE } from '@/core/trading/constants';
import { hasTradingAccount } from '@/shared/trading/hasTradingAccount';
import { useMayTrade } from '@/shared/trading/useMayTrade';
import { store } from '@/store';
import { selectTradeMode } from '@/store/slice/AccountSlice';

/** Opens the member's page for orders once the account may trade; otherwise it is told why not. */
export function useQuickTrade(): () => Promise<void> {
  const { navigate } = useAppNavigation();
  const { ifAllowed } = useMayTrade({ needsTradePermission: true, scene: null });
  const isHere = useIsHere();
  const isAsking = useRef(false);

  return async () => {
    if (isAsking.current) return;
    isAsking.current = true;
    const hasAccount = await hasTradingAccount(() => isHere.current);
    isAsking.current = false;
    if (!hasAccount) return;
    ifAllowed(() => {
      const isStandard = selectTradeMode(store.getState()) === TRADE_MODE.STANDARD;
      navigate(isStandard ? 'trade' : 'kline');
    });
  };
}
