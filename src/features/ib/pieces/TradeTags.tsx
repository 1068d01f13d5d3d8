import { useTranslation } from 'react-i18next';

import type { IbTradeRecord } from '@/core/api/ibReportsApi';
import { OrderTag } from '@/shared/orders/OrderTags';

import { commandOf, type dealOf, type OrderType } from './trades';

/** Says whether an order buys or sells, and at what price where it waits for one. */
export function CommandTag({ orderType, trade }: { orderType: OrderType; trade: IbTradeRecord }) {
  const { t } = useTranslation('ibReport');
  const { name, tone } = commandOf(orderType, trade);
  return <OrderTag tone={tone}>{t(`tradeReport.trade.${name}`)}</OrderTag>;
}

export function DealTag({ deal }: { deal: ReturnType<typeof dealOf> }) {
  const { t } = useTranslation('ibReport');
  return (
    deal && (
      <OrderTag tone={deal === 'out' ? 'sell' : 'buy'}>{t(`tradeReport.trade.${deal}`)}</OrderTag>
    )
  );
}
