import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { getPammMarket } from '@/core/api/pammProductsApi';
import { getPammIsShareOrInvite } from '@/core/api/pammSharesApi';
import { getAlignedRangePastFuture } from '@/core/format/date';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { ActionButtons } from '../pieces/square/ActionButtons';
import { SignalList } from '../pieces/square/SignalList';
import { TradingInvestorItem } from '../pieces/square/TradingInvestorItem';

import { feeFigures } from './feeFigures';

const SORTS = {
  highYield: 'earning_desc',
  lowDrawdown: 'drawdown_asc',
  lowProfitShare: 'performance_asc',
  lowManagementFee: 'management_asc',
  all: '',
} as const;

/** The days over which the products are compared. */
const DAYS = 8;

/** The hub's panel of managed accounts. */
export function PammSquare({ tradeAllowed = true }: { tradeAllowed?: boolean }) {
  const { t } = useTranslation('pamm');
  const { navigate, goToPammDetail } = useAppNavigation();
  return (
    <View className="flex-1 bg-background-0">
      <ActionButtons
        followType="PAMM"
        copies={{
          label: t('actionButtons.subscribed'),
          onPress: () => navigate('subscribePamm'),
        }}
        releases={{ label: t('actionButtons.published'), onPress: () => navigate('releasePamm') }}
        shares={{
          label: t('actionButtons.shareRecommend'),
          onPress: () => navigate('pammRecommend'),
        }}
        isShareOrInvite={getPammIsShareOrInvite}
      />
      <SignalList
        tabs={(Object.keys(SORTS) as (keyof typeof SORTS)[]).map((key) => ({
          key,
          title: t(`tabs.${key}`),
          sort: { sort: SORTS[key] },
        }))}
        load={(query) => getPammMarket({ ...query, ...getAlignedRangePastFuture(DAYS) })}
        idOf={({ uuid }) => uuid}
        reloadsActiveTab
        endThreshold={0.2}
        renderItem={(product) => (
          <TradingInvestorItem
            item={product}
            onPress={(uuid) => goToPammDetail(uuid)}
            action={t('searchPage.actions.subscribe')}
            actionDisabled={!tradeAllowed}
            footerItems={feeFigures(product, t)}
          />
        )}
      />
    </View>
  );
}
