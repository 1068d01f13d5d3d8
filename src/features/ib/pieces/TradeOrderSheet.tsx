import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { useLoaded } from '@/components/lists/useLoaded';
import { Spinner } from '@/components/ui/Spinner';
import type { IbTradeRecord, IbTradeSummary } from '@/core/api/ibReportsApi';
import type { Id } from '@/core/api/shapes';

import { DetailCard, DetailSheet } from './DetailSheet';
import { findClosedTrade } from './findClosedTrade';
import { TradeCards } from './TradeCards';
import type { OrderType } from './trades';

interface KnownTrade {
  orderType: OrderType;
  trade: IbTradeRecord;
  /** Of the list that the trade stands in. */
  summary?: IbTradeSummary;
}

/** A closed trade that is still to be looked up. */
interface NamedTrade {
  ticket: Id;
  /** The id of the trading server. */
  server: Id;
}

type TradeOrderSheetProps = (KnownTrade | NamedTrade) & { isOpen: boolean; onClose: () => void };

/** Shows an order of a customer in full: one that a list has, or the closed one with a number. */
export function TradeOrderSheet({ isOpen, onClose, ...shown }: TradeOrderSheetProps) {
  const { t } = useTranslation('ibReport');
  const orderType = 'trade' in shown ? shown.orderType : 'stopOrder';
  return (
    <DetailSheet title={t(`tradeReport.detail.${orderType}`)} isOpen={isOpen} onClose={onClose}>
      {'trade' in shown ? <TradeCards {...shown} /> : <FoundTrade {...shown} />}
    </DetailSheet>
  );
}

function FoundTrade({ ticket, server }: NamedTrade) {
  const { t } = useTranslation('ibReport');
  const { data, status, reload } = useLoaded([ticket, server], async (keys) => ({
    data: await findClosedTrade(...keys),
  }));
  if (data?.trade) {
    return <TradeCards orderType="stopOrder" trade={data.trade} summary={data.summary} />;
  }
  return (
    <>
      <DetailCard rows={[{ title: t('tradeReport.trade.orderNo'), value: ticket }]} />
      <View className="min-h-60 justify-center">
        {status === 'loading' && <Spinner />}
        {status === 'failed' && <LoadFailedView onRetry={reload} />}
        {status === 'idle' && <NoDataView />}
      </View>
    </>
  );
}
