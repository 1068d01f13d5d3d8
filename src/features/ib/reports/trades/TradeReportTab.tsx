import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { PagedList } from '@/components/lists/PagedList';
import { useLoaded } from '@/components/lists/useLoaded';
import { useOpening } from '@/components/sheets/useOpening';
import { Spinner } from '@/components/ui/Spinner';
import { InfoMessage } from '@/components/widgets/InfoMessage';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { commissionServerConfig, type IbTradeRecord } from '@/core/api/ibReportsApi';
import type { Id } from '@/core/api/shapes';
import { ReportExportSheets } from '@/shared/exports/ReportExportSheets';
import { useAppSelector } from '@/store/hooks';
import { selectUserId } from '@/store/slice/AuthSlice';

import { useSymbolCategories } from '../../pieces/symbols/useSymbolCategories';
import { TradeOrderSheet } from '../../pieces/TradeOrderSheet';
import { ReportBar } from '../ReportBar';

import { TradeCard } from './TradeCard';
import { TradeFilterSheet } from './TradeFilterSheet';
import { TradeSummary } from './TradeSummary';
import { useTradeReport } from './useTradeReport';

const ORDER_TYPES = ['stopOrder', 'position', 'pend'] as const;

interface TradeReportTabProps {
  /** Finds the customer that another report led here with. */
  initialKeyword?: string;
}

/** The network's trades, server by server. */
export function TradeReportTab({ initialKeyword }: TradeReportTabProps) {
  const member_id = useAppSelector(selectUserId) ?? 0;
  const {
    data: servers,
    status,
    reload,
  } = useLoaded([member_id], ([member_id]) => commissionServerConfig({ member_id }));
  if (servers?.length) return <TradeReport servers={servers} initialKeyword={initialKeyword} />;
  return (
    <View className="flex-1 justify-center">
      {status === 'loading' && <Spinner />}
      {status === 'failed' && <LoadFailedView onRetry={reload} />}
      {status === 'idle' && <NoDataView />}
    </View>
  );
}

interface TradeReportProps extends TradeReportTabProps {
  servers: readonly { server_id: Id; server_name: string }[];
}

function TradeReport({ servers, initialKeyword }: TradeReportProps) {
  const { t } = useTranslation('ibReport');
  const filterSheet = useOpening();
  const details = useOpening<IbTradeRecord>();
  const report = useTradeReport({
    firstServer: servers[0]!.server_id,
    initialKeyword,
    onExported: filterSheet.close,
  });
  const { orderType, server, list, summary } = report;
  const symbols = useSymbolCategories(server);

  return (
    <View className="flex-1">
      <ReportBar
        parts={ORDER_TYPES.map((key) => ({ key, title: t(`tradeReport.subTabs.${key}`) }))}
        part={orderType}
        onPart={report.showOrders}
        onFilter={() => filterSheet.open()}
      />
      <ScrollableTabBar
        tabs={servers.map(({ server_id, server_name }) => ({
          key: String(server_id),
          title: server_name,
        }))}
        activeTab={servers.findIndex(({ server_id }) => server_id === server)}
        onTabChange={(index) => report.showServer(servers[index]!.server_id)}
        isShowDivider={false}
        tabTextStyles="text-sm"
        className="bg-background-0 px-1"
      />
      <PagedList
        list={list}
        header={
          <View className="mb-3 gap-3">
            <InfoMessage message={t('tradeReport.mtOnlyDisclaimer')} />
            <TradeSummary summary={summary} />
          </View>
        }
        contentClassName="p-3"
        renderItem={(trade) => (
          <TradeCard
            orderType={orderType}
            trade={trade}
            summary={summary}
            onPress={() => details.open(trade)}
          />
        )}
      />
      <TradeFilterSheet
        key={`filter ${filterSheet.key}`}
        isOpen={filterSheet.isOpen}
        onClose={filterSheet.close}
        orderType={orderType}
        symbols={symbols}
        applied={report.filters}
        onConfirm={report.applyFilters}
        onExport={report.exportWith}
        isExporting={report.isExporting}
      />
      {details.subject && (
        <TradeOrderSheet
          key={`details ${details.key}`}
          isOpen={details.isOpen}
          onClose={details.close}
          orderType={orderType}
          trade={details.subject}
          summary={summary}
        />
      )}
      <ReportExportSheets
        sheets={report.exportSheets}
        adjustTimeTitle={t('tradeFilter.timeRangeTitle')}
        timeFieldLabel={report.exportedTime && t(`tradeFilter.${report.exportedTime}`)}
      />
    </View>
  );
}
