/*
 * Shows one work order with its header, its conversation and, while its status counts as open, a
 * footer for closing or replying. The order and its steps load separately, each with its own
 * status and reload, and the placeholders follow the order first and the steps once the order is
 * there. A sheet reloads only what it changes: closing reloads the order, a reply reloads the
 * steps.
 */
import { useTranslation } from 'react-i18next';
import { ScrollView } from 'react-native';

import { CardSkeleton } from '@/components/lists/CardSkeleton';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { Footer } from '@/components/page/Footer';
import { Page } from '@/components/page/Page';
import { useSheetStack } from '@/components/sheets/sheetStack';
import { Button, ButtonText } from '@/components/ui/Button';
import { Skeleton } from '@/components/ui/Skeleton';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { useWorkOrder } from './useWorkOrder';
import type { WorkOrderSheet } from './useWorkOrderSheet';
import { WorkOrderHeader } from './WorkOrderHeader';
import { isOpenStatus } from './workOrderLooks';
import { WorkOrderSheetsHost } from './WorkOrderSheetsHost';
import { WorkOrderStepCard } from './WorkOrderStepCard';

/** A question to the support, and what has been written since. */
export default function WorkOrderDetailScreen() {
  const { t } = useTranslation('workOrderCenter');
  const { params } = useAppRoute('workOrderDetail');
  // The cards get their keys counted from the end: three entries have 3, 2 and 1, and a fourth put
  // in front gets 4. The older cards so keep their keys and are not mounted again.
  const { order, steps, conversation } = useWorkOrder(params.id);
  const sheets = useSheetStack<WorkOrderSheet>();
  // Without data, the order's status picks between skeleton, retry and the empty view. With data,
  // the header stays and the steps' status rules the area below.
  const { data } = order;

  return (
    <Page title={t('detailTitle')} isScrollView={false} contentPadX={false} contentPadTop={false}>
      <ScrollView
        className="flex-1"
        contentContainerClassName="grow gap-3 p-3"
        showsVerticalScrollIndicator={false}
      >
        {data && (
          <WorkOrderHeader
            order={data}
            onReopened={() => {
              // Reopening reloads both: the header and the footer depend on the order's status,
              // and the cards on the steps.
              order.reload();
              steps.reload();
            }}
          />
        )}
        {!data && order.status === 'failed' && <LoadFailedView onRetry={order.reload} />}
        {!data && order.status === 'idle' && <NoDataView />}
        {(data ? steps : order).status === 'loading' ? (
          <Skeleton>
            <CardSkeleton />
            <CardSkeleton />
          </Skeleton>
        ) : (
          conversation?.map((step, index) => (
            // The question has the number of the work order, which an answer can have too.
            <WorkOrderStepCard key={conversation.length - index} step={step} />
          ))
        )}
        {data && !conversation && steps.status === 'failed' && (
          <LoadFailedView onRetry={steps.reload} />
        )}
      </ScrollView>
      {data && isOpenStatus(data.status) && (
        <Footer className="flex-row gap-3">
          <Button
            variant="outline"
            className="h-12 flex-1"
            onPress={() => sheets.open({ kind: 'close', id: data.id, onSuccess: order.reload })}
          >
            <ButtonText>{t('detail.close')}</ButtonText>
          </Button>
          <Button
            className="h-12 flex-1"
            onPress={() => sheets.open({ kind: 'reply', id: data.id, onSuccess: steps.reload })}
          >
            <ButtonText>{t('detail.reply')}</ButtonText>
          </Button>
        </Footer>
      )}
      <WorkOrderSheetsHost stack={sheets} />
    </Page>
  );
}
