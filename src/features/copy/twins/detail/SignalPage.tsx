import { useTranslation } from 'react-i18next';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { useLoaded } from '@/components/lists/useLoaded';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import type { ParamsRead } from '@/core/navigation/routeParams';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { ProductDetail } from '../../pieces/detail/ProductDetail';
import { useReferrer } from '../../pieces/detail/useReferrer';
import { useGate } from '../../pieces/gate/useGate';
import { useOrdersTab } from '../../pieces/orders/useOrdersTab';
import { ShareAction } from '../../pieces/poster/ShareAction';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { ordersOf } from './ordersOf';
import { TwinHead } from './TwinHead';
import { useOverviewTab } from './useOverviewTab';

type SignalPageProps = ParamsRead<TwinProduct['routes']['signal']> & {
  product: TwinProduct;
  activeTab: number;
  onTabChange: (index: number) => void;
};

export function SignalPage({
  product,
  id,
  referrer_code: routeCode,
  status: routeStatus,
  activeTab,
  onTabChange,
}: SignalPageProps) {
  const t = useTwinText(product, 'detail');
  const tabs = useTwinText(product, 'tabs');
  const { t: pamm } = useTranslation('pamm');
  const { navigate } = useAppNavigation();
  const referrer_code = useReferrer(id, routeCode);
  const signal = useLoaded([id], () => product.api.getQelCopyDetail({ signal_id: id }));
  const { data: detail } = signal;
  const hasOrders = product.detail.hasOrders(detail);
  const overview = useOverviewTab(product, signal);
  const orders = useOrdersTab({
    ...detail,
    source: ordersOf(product, detail?.signal_id || id, tabs, pamm),
    isShown: detail !== undefined && hasOrders && activeTab === 1,
  });
  const returnTo = {
    screen: product.routes.signal,
    params: { id, referrer_code },
    followType: product.followType,
  };
  const { isAllowed, isAsking, pass } = useGate({
    permission: product.permission,
    needs: ['login', 'deposit', 'identity', 'fundPassword'],
    returnTo,
  });

  return (
    <ProductDetail
      title={t('title')}
      picture={detail?.apply_image}
      banner={!isAllowed && <TradeRegionWarning type={product.regionWarning} />}
      head={<TwinHead product={product} detail={detail} />}
      actions={
        detail &&
        product.detail.canShare(routeStatus ?? detail.status) && (
          <ShareAction
            label={t('actions.share')}
            returnTo={returnTo}
            source={{
              key: product.shareKey,
              uuid: id,
              getFigures: (window) =>
                product.api.getInviteLinkInfo({ signal_id: Number(id), ...window }),
            }}
            name={detail.signal_name}
            currency={detail.currency}
            hasOwnCurrency={product.detail.hasPosterCurrency}
          />
        )
      }
      tabs={[
        { title: t('tabs.overview'), content: overview },
        ...(hasOrders
          ? // Without the signal, both say what has become of it.
            [{ title: t('tabs.orders'), content: detail ? orders : overview }]
          : []),
      ]}
      activeTab={activeTab}
      onTabChange={onTabChange}
      footer={
        detail &&
        Boolean(Number(detail.m_status)) && (
          <DebounceButton
            text={t('actions.followNow')}
            loading={isAsking}
            disabled={!isAllowed}
            onPress={() =>
              void pass(() => navigate(product.routes.setup, { detailData: detail, referrer_code }))
            }
          />
        )
      }
    />
  );
}
