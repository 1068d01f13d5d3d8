import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';

import { Toast } from '@/core/toast';
import { openOrder } from '@/shared/trading/orderCommands';
import { useMayTrade } from '@/shared/trading/useMayTrade';
import { webSocketManager } from '@/store/trading/webSocketManager';

import type { useOrderForm } from './useOrderForm';

const PAUSE = 1000;

/** Sends what an order form holds at the moment of a press, once the account is known to be free to trade. */
export function useSubmitOrder(
  { hasAllowedLots, compose }: Pick<ReturnType<typeof useOrderForm>, 'hasAllowedLots' | 'compose'>,
  isAllowed: boolean,
) {
  const { t } = useTranslation(['trade', 'order']);
  const { ifAllowed, isAsking } = useMayTrade({ isAllowed, isOrder: true });
  const [isPausing, setIsPausing] = useState(false);
  useEffect(() => {
    if (!isPausing) return;
    const timer = setTimeout(() => setIsPausing(false), PAUSE);
    return () => clearTimeout(timer);
  }, [isPausing]);

  const refusals = {
    price: t('order:targetProfit.errors.invalidPendingPrice'),
    takeProfit: t('invalidTakeProfitValue'),
    stopLoss: t('invalidStopLossValue'),
  };

  function submit(): void {
    // The field must keep lots that are not allowed: it settles to others when it is left, and a
    // second press would send those.
    if (!hasAllowedLots) return;
    Keyboard.dismiss();
    if (!webSocketManager.isConnected()) return;
    ifAllowed((account) => {
      setIsPausing(true);
      const order = compose();
      if (typeof order === 'string') Toast.error(refusals[order]);
      else if (order) openOrder(account, order);
    });
  }
  return { submit, isBusy: isAsking || isPausing };
}
