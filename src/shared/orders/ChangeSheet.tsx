import type { ComponentProps, ReactNode } from 'react';
import { useTranslation } from 'react-i18next';

import { inFull } from '@/core/format/number';
import { pairOrDash } from '@/core/format/orDash';
import { SELL_BUY } from '@/core/trading/constants';
import { formatAmount } from '@/core/trading/format';
import { getPendingBuySellText } from '@/core/trading/orderTexts';

import { Fact, FactLine, FactPanel, SymbolName } from './OrderFacts';
import { OrderSheetFrame } from './OrderSheetFrame';
import type { OneOrderProps } from './orderSheets';

interface ChangeSheetProps {
  sheet: OneOrderProps<'change' | 'changePending'>;
  button: ComponentProps<typeof OrderSheetFrame>['button'];
  children: ReactNode;
}

/** The frame of the sheets that change an order: which one it is, and the button that sends. */
export function ChangeSheet({ sheet, button, children }: ChangeSheetProps) {
  const { t } = useTranslation('order', { keyPrefix: 'targetProfit' });
  const { isOpen, onClose, order } = sheet;
  const { SYMBOL, symbol_svg, CMD, OPEN_PRICE, DIGITS, VOLUME } = order;
  const isPending = CMD > SELL_BUY.SELL;
  const price = isPending ? formatAmount(OPEN_PRICE, DIGITS) : inFull(OPEN_PRICE);
  return (
    <OrderSheetFrame isOpen={isOpen} onClose={onClose} title={t('title')} button={button}>
      <FactPanel>
        <FactLine start={<SymbolName symbol={SYMBOL} svg={symbol_svg} />} />
        <Fact label={t('orderNumber')} value={order.TICKET} />
        <Fact label={t('trade')} value={pairOrDash(`${getPendingBuySellText(CMD)} /`, price)} />
        <Fact label={t('lots')} value={isPending ? pairOrDash(VOLUME, t('lot')) : VOLUME} />
      </FactPanel>
      {children}
    </OrderSheetFrame>
  );
}
