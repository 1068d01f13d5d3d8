import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { useLoaded } from '@/components/lists/useLoaded';
import { SheetStackHost, useSheetStack } from '@/components/sheets/sheetStack';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { getPammInviteUrl } from '@/core/api/pammApi';
import { getQelCopyDetail } from '@/core/api/smartCopySignalsApi';
import { useAppEvent } from '@/core/hooks/useAppEvent';
import type { ParamsRead } from '@/core/navigation/routeParams';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { ProductDetail } from '../../pieces/detail/ProductDetail';
import { getTranslatedSignalName } from '../../pieces/detail/signalName';
import { useOverviewTab } from '../../pieces/detail/useOverviewTab';
import { useReferrer } from '../../pieces/detail/useReferrer';
import { useGate } from '../../pieces/gate/useGate';
import { useOrdersTab } from '../../pieces/orders/useOrdersTab';
import { ShareAction } from '../../pieces/poster/ShareAction';
import { COPY_SHEETS, type CopySheet } from '../money/copySheets';

import { ordersOf } from './ordersOf';
import { Overview } from './Overview';
import { SmartHead } from './SmartHead';
import { useFollowersTab } from './useFollowersTab';

/** Cancelled, under review or rejected. */
const NOT_OFFERED = [-1, 2, 3];

type SignalPageProps = ParamsRead<'signalDetail'> & {
  activeTab: number;
  onTabChange: (index: number) => void;
};

export function SignalPage({
  id,
  referrer_code: routeCode,
  signal_audit_status: routeStatus,
  activeTab,
  onTabChange,
}: SignalPageProps) {
  const { t } = useTranslation('qelDetail');
  const { navigate } = useAppNavigation();
  const referrer_code = useReferrer(id, routeCode);
  const signal = useLoaded([id], ([uuid]) => getQelCopyDetail({ uuid }));
  useAppEvent('qelSubscription:refresh', signal.refresh);
  const { data: detail } = signal;
  const currency = detail?.currency_symbol;
  const name = getTranslatedSignalName(detail);

  const overview = useOverviewTab(signal, t('errors.getDetailFailed'), (detail, renewals) => (
    <Overview signal={detail} renewals={renewals} />
  ));
  const orders = useOrdersTab({
    ...detail,
    currency,
    source: ordersOf(id, t),
    isShown: detail !== undefined && activeTab === 1,
  });
  const followers = useFollowersTab({
    signal: { uuid: String(id), currency_symbol: currency },
    isShown: detail !== undefined && activeTab === 2,
  });

  const returnTo = {
    screen: 'signalDetail',
    params: { id, referrer_code },
    followType: 'QEL',
  } as const;
  const { isAllowed, isAsking, pass } = useGate({
    permission: 'smartCopyAllowed',
    needs: ['login', 'deposit', 'identity', 'fundPassword'],
    returnTo,
  });
  const sheets = useSheetStack<CopySheet>();
  /** What the member has just put into a copy. */
  const [started, setStarted] = useState<number>();
  const isOffered = !NOT_OFFERED.includes(Number(routeStatus ?? detail?.signal_audit_status));

  return (
    <>
      <ProductDetail
        title={t('title')}
        picture={detail?.profile_photo}
        banner={!isAllowed && <TradeRegionWarning type="smartFollow" />}
        head={<SmartHead signal={detail} />}
        actions={
          detail &&
          isOffered && (
            <ShareAction
              label={t('actions.share')}
              returnTo={returnTo}
              source={{
                key: 'qel',
                uuid: id,
                getFigures: (window) => getPammInviteUrl({ uuid: id, ...window }),
              }}
              name={name}
              nickname={detail.nickname}
              currency={currency}
              showRiskLevel
            />
          )
        }
        tabs={[
          { title: t('tabs.overview'), content: overview },
          // Without the signal, all of them say what has become of it.
          { title: t('tabs.orders'), content: detail ? orders : overview },
          { title: t('tabs.followers'), content: detail ? followers : overview },
        ]}
        activeTab={activeTab}
        onTabChange={onTabChange}
        footer={
          detail &&
          isOffered && (
            <DebounceButton
              text={t('actions.followNow')}
              loading={isAsking}
              disabled={!isAllowed}
              onPress={() =>
                void pass(() =>
                  sheets.open({
                    kind: 'rules',
                    payment: {
                      kind: 'start',
                      signal: detail,
                      referrer_code,
                      onStarted: setStarted,
                    },
                  }),
                )
              }
            />
          )
        }
      />
      <SheetStackHost stack={sheets} views={COPY_SHEETS} />
      <ActionsheetSuccess
        isOpen={started !== undefined}
        title={t('successDialog.title')}
        label={t('successDialog.message', { name, amount: started?.toFixed(2), currency })}
        leftButtonText={t('successDialog.buttons.cancel')}
        rightButtonText={t('successDialog.buttons.view')}
        onCancel={() => setStarted(undefined)}
        onConfirm={() => {
          setStarted(undefined);
          navigate('qelMyCopy');
        }}
      />
    </>
  );
}
