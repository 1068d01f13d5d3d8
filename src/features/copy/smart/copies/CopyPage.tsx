import { useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { RetryButton } from '@/components/forms/RetryButton';
import { useLoaded } from '@/components/lists/useLoaded';
import { SheetStackHost, useSheetStack } from '@/components/sheets/sheetStack';
import { Button, ButtonText } from '@/components/ui/Button';
import {
  getMyQelCopy,
  getMyQelCopyStatus,
  type SmartCopyStatus,
  type SmartCopySubscription,
} from '@/core/api/smartCopyCopiesApi';
import { withCode } from '@/core/format/money';
import { formatNumber } from '@/core/format/number';
import { useAppEvent } from '@/core/hooks/useAppEvent';
import { tellRefusal } from '@/core/http/client';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { ProductDetail } from '../../pieces/detail/ProductDetail';
import { useGate } from '../../pieces/gate/useGate';
import { useOrdersTab } from '../../pieces/orders/useOrdersTab';
import { COPY_SHEETS, type CopySheet } from '../money/copySheets';

import { CopyHead } from './CopyHead';
import { ordersOfCopy } from './ordersOfCopy';
import { StopAction } from './StopAction';
import { useSettlementsTab } from './useSettlementsTab';

const RUNNING = 1;
const STOPPING = 2;

/** Tells what has been done. */
interface Outcome {
  title: string;
  text: ReactNode;
  onView?: () => void;
}

/** A copy, from the row that led here on. */
export function CopyPage({ item }: { item: SmartCopySubscription }) {
  const { t } = useTranslation('qelMyCopy');
  const { navigate } = useAppNavigation();
  const { isAllowed } = useGate({ permission: 'smartCopyAllowed', needs: [] });
  const loaded = useLoaded([item.id], ([copy_id]) => getMyQelCopy({ copy_id }));
  const copy = { ...item, ...loaded.data };
  // What was asked before the stop must not bring the buttons back.
  const [hasStopped, setStopped] = useState(false);
  const status = Number(copy.status ?? copy.m_status) as SmartCopyStatus;
  const [activeTab, setActiveTab] = useState(0);
  const orders = useOrdersTab({
    source: ordersOfCopy(item, hasStopped && status === RUNNING ? STOPPING : status, t),
    currency: copy.currency_symbol,
    isShown: activeTab === 0,
  });
  const settlements = useSettlementsTab({ copy, isShown: activeTab === 1 });

  const sheets = useSheetStack<CopySheet>();
  const [outcome, setOutcome] = useState<Outcome>();
  const isRunning = Number(loaded.data?.status) === RUNNING && !hasStopped;
  useAppEvent('qelSubscription:refresh', loaded.refresh);

  const stop = () =>
    sheets.open({
      kind: 'stop',
      copy,
      onStopped(returned) {
        setStopped(true);
        setOutcome({
          title: t('stopCopyTitle'),
          text: t('stopCopySuccessText', {
            name: copy.strategy_name,
            returnAmount: returned ?? '-',
          }),
          onView: () => void viewStopped(),
        });
      },
    });
  const add = () =>
    sheets.open({
      kind: 'rules',
      payment: {
        kind: 'add',
        copy,
        onAdded(amount) {
          setOutcome({
            title: t('addMoneySuccess'),
            text: (
              <Text className="text-center text-sm text-text-900">
                {t('addMoneySuccessTextName', { name: copy.strategy_name })}
                <Text className="font-bold">
                  {withCode(formatNumber(amount), copy.currency_symbol)}
                </Text>
              </Text>
            ),
          });
        },
      },
    });

  /** Leads to the list that the copy stands in by now. */
  async function viewStopped(): Promise<void> {
    try {
      const { data } = await getMyQelCopyStatus({ uuid: copy.uuid });
      navigate('qelMyCopy', { tabIndex: Number(data.m_status) === 2 ? 1 : 2 });
    } catch (failure) {
      tellRefusal(failure);
    }
  }

  return (
    <>
      <ProductDetail
        title={t('copyDetail')}
        picture={copy.profile_photo}
        banner={!isAllowed && <TradeRegionWarning type="smartFollow" />}
        head={
          <CopyHead copy={copy} onOpenSignal={() => navigate('signalDetail', { id: copy.uuid })} />
        }
        actions={isRunning && <StopAction isOnPicture onPress={stop} />}
        scrolledActions={isRunning && <StopAction onPress={stop} />}
        tabs={[
          { title: t('order'), content: orders },
          { title: t('report'), content: settlements },
        ]}
        activeTab={activeTab}
        onTabChange={setActiveTab}
        onRefresh={loaded.refresh}
        footer={
          isRunning ? (
            <View className="flex-row gap-3">
              <Button variant="outline" className="h-12 shrink grow px-2" onPress={stop}>
                <ButtonText>{t('stopCopy')}</ButtonText>
              </Button>
              <Button className="h-12 shrink grow px-2" disabled={!isAllowed} onPress={add}>
                <ButtonText>{t('addMoney')}</ButtonText>
              </Button>
            </View>
          ) : (
            loaded.status === 'failed' && !loaded.data && <RetryButton onPress={loaded.reload} />
          )
        }
      />
      <SheetStackHost stack={sheets} views={COPY_SHEETS} />
      <ActionsheetSuccess
        isOpen={outcome !== undefined}
        title={outcome?.title}
        label={outcome?.text}
        leftButtonText={t('cancel')}
        rightButtonText={t('view')}
        onCancel={() => setOutcome(undefined)}
        onConfirm={() => {
          setOutcome(undefined);
          outcome?.onView?.();
        }}
      />
    </>
  );
}
