import type { ReactElement } from 'react';

import type { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import type { useCountryBusinessPermission } from '@/components/hooks/useCountryBusinessPermission';
import { WebSite } from '@/components/media/WebSite';
import type { FollowType } from '@/core/pendingNavigation';
import type { FollowSettings } from '@/core/types';

import { PammSquare } from '../pamm/PammSquare';
import type { TradeMode } from '../pieces/vocabulary';
import { SmartSquare } from '../smart/SmartSquare';
import { CROSS_COPY } from '../twins/cross';
import type { TwinProduct } from '../twins/product';
import { TwinSquare } from '../twins/square/TwinSquare';
import { STANDARD_COPY } from '../twins/standard';

type Permission = ReturnType<typeof useCountryBusinessPermission>;

interface HubProduct {
  /** The setting that shows its tab. */
  setting: keyof FollowSettings;
  /** Whether the member's country allows it. */
  permission: Exclude<keyof Permission, 'fetchCountryBusinessPermission'>;
  /** What is said where it does not. */
  warning?: Parameters<typeof TradeRegionWarning>[0]['type'];
  /** What is searched from its tab. */
  search: FollowType;
  content: (tradeAllowed: boolean) => ReactElement;
}

/** A site of the broker's that is for this product alone. Without an address its tab is empty. */
const DedicatedSite = ({ address }: { address?: string }) =>
  !!address && <WebSite page="copyTrading" source={{ uri: address }} />;

const twin = (product: TwinProduct, setting: HubProduct['setting']): HubProduct => ({
  setting,
  permission: product.permission,
  warning: product.regionWarning,
  search: product.followType,
  content: (tradeAllowed) => <TwinSquare product={product} tradeAllowed={tradeAllowed} />,
});

/** What the copy hub offers, by tab. */
export const HUB_PRODUCTS: Record<TradeMode['value'], HubProduct> = {
  QEL: {
    setting: 'qel_follow_open',
    permission: 'smartCopyAllowed',
    warning: 'smartFollow',
    search: 'QEL',
    content: (tradeAllowed) => <SmartSquare tradeAllowed={tradeAllowed} />,
  },
  PAMM: {
    setting: 'pamm_follow_open',
    permission: 'pammCopyAllowed',
    warning: 'pamm',
    search: 'PAMM',
    content: (tradeAllowed) => <PammSquare tradeAllowed={tradeAllowed} />,
  },
  OriginPlatform: twin(STANDARD_COPY, 'follow_open'),
  SpanPlatform: twin(CROSS_COPY, 'cross_follow_open'),
  ProfessionalPAMM: {
    setting: 'pamm_follow_open',
    permission: 'pammCopyAllowed',
    search: 'PAMM',
    content: () => <DedicatedSite address={process.env.EXPO_PUBLIC_PAMM_SITE} />,
  },
  ProfessionalCopy: {
    setting: 'qel_follow_open',
    permission: 'smartCopyAllowed',
    search: 'QEL',
    content: () => <DedicatedSite address={process.env.EXPO_PUBLIC_COPY_TRADING_SITE} />,
  },
};
