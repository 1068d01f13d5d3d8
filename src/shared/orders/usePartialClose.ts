import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { Toast } from '@/core/toast';
import { OPEN_OPERATE } from '@/core/trading/constants';
import type { SymbolInfo } from '@/core/trading/types';
import { closePosition } from '@/shared/trading/orderCommands';

import type { OrderSheetProps } from './orderSheets';
import { useSheetTrade } from './useSheetTrade';

const SMALLEST = 0.01;

/** Closes so many lots of a position as are entered. */
export function usePartialClose(sheet: OrderSheetProps<'change'>, info: SymbolInfo | undefined) {
  const { order, operate, onClose } = sheet;
  const { t } = useTranslation('order', { keyPrefix: 'partialLiquidation.errors' });
  const step = info?.step_volume || SMALLEST;
  // What is left of a position can be less than a new one must have.
  const min = Math.min(Number(info?.min_volume || step), Number(order.VOLUME));
  const [entered, setEntered] = useState<{ lots: number | ''; text: string }>();
  const { lots, text } = entered ?? { lots: min, text: '' };

  // Who was led here by the button for it has been asked about already.
  const { ifAllowed, isAsking } = useSheetTrade(sheet, {
    scene: operate === OPEN_OPERATE.PART_CLOSE ? null : 'disable_trade',
  });

  function close(): void {
    if (!lots) {
      const isTooMuch = Number(text) > Number(order.VOLUME);
      Toast.error(t(isTooMuch ? 'lotsMustBeLessThanCurrent' : 'lotsMustBeGreaterThanZero'));
      return;
    }
    ifAllowed((account) => {
      closePosition(account, order, lots);
      onClose();
    });
  }

  return {
    lots,
    step,
    min,
    isAsking,
    close,
    /** Takes the lots, "" for a text that is not allowed. */
    enter: (lots: number | '', text: string) => setEntered({ lots, text }),
  };
}
