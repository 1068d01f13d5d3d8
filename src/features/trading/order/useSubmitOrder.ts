import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';

import { Toast } from '@/core/toast';
import { openOrder } from '@/shared/trading/orderCommands';
import { NEW_ORDER } from '@/shared/trading/presses';
import { useTradePress } from '@/shared/trading/useTradePress';

import type { useOrderForm } from './useOrderForm';

const PAUSE = 1000;

/** Sends what an order form holds at the moment of a press, once the account is known to be free to trade. */
export function useSubmitOrder(
  { hasAllowedLots, compose }: Pick<ReturnType<typeof useOrderForm>, 'hasAllowedLots' | 'compose'>,
  isAllowed: boolean,
) {
  const { t } = useTranslation(['trade', 'order']);
  const { press, isBusy } = useTradePress({ tickets: NEW_ORDER, isAllowed });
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
    press({
      aim: 'open',
      isOrder: true,
      asks: ['restriction'],
      act(account) {
        setIsPausing(true);
        const order = compose();
        if (typeof order === 'string') return Toast.error(refusals[order]);
        return order && openOrder(account, order);
      },
    });
  }
  return { submit, isBusy: isBusy || isPausing };
}
