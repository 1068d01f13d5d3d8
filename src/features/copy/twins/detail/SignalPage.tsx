import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { useLoaded } from '@/components/lists/useLoaded';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import type { ParamsRead } from '@/core/navigation/routeParams';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { ProductDetail } from '../../pieces/detail/ProductDetail';
import { useReferrer } from '../../pieces/detail/useReferrer';
import { useGate } from '../../pieces/gate/useGate';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { SignalHead } from './SignalHead';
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
  activeTab,
  onTabChange,
}: SignalPageProps) {
  const t = useTwinText(product, 'detail');
  const { navigate } = useAppNavigation();
  const referrer_code = useReferrer(id, routeCode);
  const signal = useLoaded([id], () => product.api.getQelCopyDetail({ signal_id: id }));
  const { data: detail } = signal;
  const overview = useOverviewTab(product, signal);
  const { isAllowed, pass } = useGate({
    permission: product.permission,
    needs: ['login', 'deposit', 'identity', 'fundPassword'],
    returnTo: {
      screen: product.routes.signal,
      params: { id, referrer_code },
      followType: product.followType,
    },
  });

  return (
    <ProductDetail
      title={t('title')}
      picture={detail?.apply_image}
      banner={!isAllowed && <TradeRegionWarning type={product.regionWarning} />}
      head={<SignalHead product={product} detail={detail} />}
      tabs={[{ title: t('tabs.overview'), content: overview }]}
      activeTab={activeTab}
      onTabChange={onTabChange}
      footer={
        detail &&
        Boolean(Number(detail.m_status)) && (
          <DebounceButton
            text={t('actions.followNow')}
            disabled={!isAllowed}
            onPress={() => {
              if (pass()) navigate(product.routes.setup, { detailData: detail, referrer_code });
            }}
          />
        )
      }
    />
  );
}
