import { View } from 'react-native';

import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { ActionButtons } from '../../pieces/square/ActionButtons';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { TwinSignalList } from './TwinSignalList';

interface TwinSquareProps {
  product: TwinProduct;
  tradeAllowed?: boolean;
}

/** A product's panel in the copy hub: the ways to what the member does there, and its signals. */
export function TwinSquare({ product, tradeAllowed }: TwinSquareProps) {
  const t = useTwinText(product, 'panel');
  const { navigate } = useAppNavigation();
  const { followType, routes, api, square } = product;
  return (
    <View className="flex-1 bg-background-0">
      <ActionButtons
        followType={followType}
        copies={{ label: square.copiesLabel(), onPress: () => navigate(routes.copies) }}
        releases={{ label: t('labels.myRelease'), onPress: () => navigate(routes.releases) }}
        shares={{ label: t('labels.shareRecommend'), onPress: () => navigate(routes.earnings) }}
        isShareOrInvite={api.isShareOrInvite}
      />
      <TwinSignalList product={product} tradeAllowed={tradeAllowed} />
    </View>
  );
}
