import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { useLoaded } from '@/components/lists/useLoaded';
import { SheetStackHost, useSheetStack } from '@/components/sheets/sheetStack';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { getPammInviteUrl } from '@/core/api/pammApi';
import { getPammDetail } from '@/core/api/pammProductsApi';
import { useAppEvent } from '@/core/hooks/useAppEvent';
import type { ParamsRead } from '@/core/navigation/routeParams';

import { ProductDetail } from '../../pieces/detail/ProductDetail';
import { useOverviewTab } from '../../pieces/detail/useOverviewTab';
import { useReferrer } from '../../pieces/detail/useReferrer';
import { useGate } from '../../pieces/gate/useGate';
import { useOrdersTab } from '../../pieces/orders/useOrdersTab';
import { ShareAction } from '../../pieces/poster/ShareAction';
import { PAMM_SHEETS, type PammSheet } from '../money/moneySheets';

import { ordersOf } from './ordersOf';
import { Overview } from './Overview';
import { PammHead } from './PammHead';
import { useSubscribing } from './useSubscribing';

/** Under review, and rejected. */
const UNLISTED: readonly number[] = [100, -2];
/** Takes no more money. */
const ARCHIVED = 2;

export function PammPage({
  pammId,
  referrer_code: routeCode,
  signal_search_status: routeStatus,
}: ParamsRead<'pammDetail'>) {
  const { t } = useTranslation('pamm');
  const uuid = String(pammId);
  const referrer_code = useReferrer(uuid, routeCode);
  const loaded = useLoaded([uuid], ([uuid]) => getPammDetail({ uuid }));
  useAppEvent('pammMoney:unanswered', loaded.refresh);
  const { data: product } = loaded;
  const [chosenTab, setChosenTab] = useState(0);
  const showsTrades = Number(product?.trade_visible_status) > 0;
  const activeTab = showsTrades ? chosenTab : 0;

  const overview = useOverviewTab(loaded, t('pammDetail.errors.error'), (product, renewals) => (
    <Overview product={product} renewals={renewals} />
  ));
  const orders = useOrdersTab({
    delayed_show_open: product?.delayed_show_open,
    delayed_show: product?.delayed_show,
    mt_server_ver: product?.mt_server_ver,
    currency: product?.currency_symbol || 'USD',
    source: ordersOf(uuid, t),
    isShown: activeTab === 1,
  });

  const returnTo = {
    screen: 'pammDetail',
    params: { pammId, referrer_code },
    followType: 'PAMM',
  } as const;
  const { isAllowed, pass } = useGate({
    permission: 'pammCopyAllowed',
    needs: ['login', 'identity', 'fundPassword'],
    returnTo,
  });
  const sheets = useSheetStack<PammSheet>();
  const { isAsking, subscribe } = useSubscribing(
    sheets,
    product && { product: { ...product, uuid }, referrer_code },
  );
  const isListed = !UNLISTED.includes(Number(routeStatus ?? product?.signal_search_status));

  return (
    <>
      <ProductDetail
        title={t('pammDetail.title')}
        picture={product?.profile_photo}
        banner={!isAllowed && <TradeRegionWarning type="pamm" />}
        head={<PammHead product={product} />}
        actions={
          product &&
          isListed && (
            <ShareAction
              label={t('shareModel.title')}
              returnTo={returnTo}
              source={{
                key: 'pamm',
                uuid,
                getFigures: (window) => getPammInviteUrl({ uuid, ...window }),
              }}
              name={product.name_trans || product.pamm_name || product.name}
              nickname={product.nickname}
              currency={product.currency_symbol}
            />
          )
        }
        tabs={[
          { title: t('pammDetail.tabs.overview'), content: overview },
          ...(showsTrades ? [{ title: t('pammDetail.tabs.orders'), content: orders }] : []),
        ]}
        activeTab={activeTab}
        onTabChange={setChosenTab}
        footer={
          product &&
          isListed &&
          Number(product.archive_status) !== ARCHIVED && (
            <DebounceButton
              text={t('pammDetail.actions.subscribeNow')}
              debounceDelay={500}
              loading={isAsking}
              disabled={!isAllowed}
              onPress={() => void pass(subscribe)}
            />
          )
        }
      />
      <SheetStackHost stack={sheets} views={PAMM_SHEETS} />
    </>
  );
}
