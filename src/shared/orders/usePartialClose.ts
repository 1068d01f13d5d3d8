import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { toNumber } from '@/core/format/amount';
import { Toast } from '@/core/toast';
import { OPEN_OPERATE } from '@/core/trading/constants';
import { volumeOf } from '@/core/trading/lots';
import type { SymbolInfo } from '@/core/trading/types';
import { readPosition } from '@/shared/trading/liveOrder';
import { closePosition } from '@/shared/trading/orderCommands';
import { useTradePress } from '@/shared/trading/useTradePress';

import type { OneOrderProps } from './orderSheets';

const SMALLEST = 0.01;

interface Entry {
  /** "" for a text that is not allowed. */
  lots: number | '';
  text: string;
}

/** Closes so many lots of a position as are entered. */
export function usePartialClose(sheet: OneOrderProps<'change'>, info: SymbolInfo | undefined) {
  const { order, ticket, operate, isOpen, onClose } = sheet;
  const { t } = useTranslation('order', { keyPrefix: 'partialLiquidation.errors' });
  const step = toNumber(info?.step_volume) || SMALLEST;
  const volume = volumeOf(order) || 0;
  // What is left of a position can be less than a new one must have.
  const min = Math.min(toNumber(info?.min_volume) || step, volume);
  const [entered, setEntered] = useState<Entry & { of: number }>();
  // When some of it was closed since, that may have been the very part that the member means.
  const { lots, text }: Entry =
    entered?.of === volume ? entered : { lots: entered ? '' : min, text: '' };

  const { press, isBusy } = useTradePress({ tickets: [ticket], isOpen });

  function close(): void {
    if (!lots) {
      const isTooMuch = Number(text) > volume;
      Toast.error(t(isTooMuch ? 'lotsMustBeLessThanCurrent' : 'lotsMustBeGreaterThanZero'));
      return;
    }
    press({
      aim: 'close',
      isOrder: true,
      // The button that leads straight here has asked already.
      asks: operate === OPEN_OPERATE.PART_CLOSE ? [] : ['restriction'],
      act(account) {
        // The sheet shows by now how much is left, and waits for other lots.
        const position = readPosition(account, sheet);
        if (!position || volumeOf(position) !== volume) return undefined;
        onClose();
        return closePosition(account, sheet, lots);
      },
    });
  }

  return {
    lots,
    step,
    min,
    max: volume,
    isBusy,
    close,
    /** Takes the lots, "" for a text that is not allowed. */
    enter: (lots: number | '', text: string) => setEntered({ lots, text, of: volume }),
  };
}
