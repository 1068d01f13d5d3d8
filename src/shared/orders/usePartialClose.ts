import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { Toast } from '@/core/toast';
import { OPEN_OPERATE } from '@/core/trading/constants';
import type { SymbolInfo } from '@/core/trading/types';
import { readPosition } from '@/shared/trading/liveOrder';
import { closePosition } from '@/shared/trading/orderCommands';

import type { OneOrderProps } from './orderSheets';
import { useSheetTrade } from './useSheetTrade';

const SMALLEST = 0.01;

interface Entry {
  /** "" for a text that is not allowed. */
  lots: number | '';
  text: string;
}

/** Closes so many lots of a position as are entered. */
export function usePartialClose(sheet: OneOrderProps<'change'>, info: SymbolInfo | undefined) {
  const { order, operate, onClose } = sheet;
  const { t } = useTranslation('order', { keyPrefix: 'partialLiquidation.errors' });
  const step = info?.step_volume || SMALLEST;
  const volume = Number(order.VOLUME);
  // What is left of a position can be less than a new one must have.
  const min = Math.min(Number(info?.min_volume || step), volume);
  const [entered, setEntered] = useState<Entry & { of: number }>();
  // When some of it was closed since, that may have been the very part that the member means.
  const { lots, text }: Entry =
    entered?.of === volume ? entered : { lots: entered ? '' : min, text: '' };

  // Who was led here by the button for it has been asked about already.
  const { ifAllowed, isAsking } = useSheetTrade(sheet, {
    isOrder: true,
    scene: operate === OPEN_OPERATE.PART_CLOSE ? null : 'disable_trade',
  });

  function close(): void {
    if (!lots) {
      const isTooMuch = Number(text) > volume;
      Toast.error(t(isTooMuch ? 'lotsMustBeLessThanCurrent' : 'lotsMustBeGreaterThanZero'));
      return;
    }
    ifAllowed((account) => {
      // The sheet shows by now how much is left, and waits for other lots.
      if (Number(readPosition(account, sheet)?.VOLUME) !== volume) return;
      closePosition(account, sheet, lots);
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
    enter: (lots: number | '', text: string) => setEntered({ lots, text, of: volume }),
  };
}
