import type { ReactElement } from 'react';

import type { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import type { useCountryBusinessPermission } from '@/components/hooks/useCountryBusinessPermission';
import type { FollowSettings } from '@/core/types';

import { PammSquare } from '../pamm/PammSquare';
import type { TradeMode } from '../pieces/vocabulary';
import { SmartSquare } from '../smart/SmartSquare';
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
  content: (tradeAllowed: boolean) => ReactElement;
}

/** What the copy hub offers, by tab. */
export const HUB_PRODUCTS: Partial<Record<TradeMode['value'], HubProduct>> = {
  QEL: {
    setting: 'qel_follow_open',
    permission: 'smartCopyAllowed',
    warning: 'smartFollow',
    content: (tradeAllowed) => <SmartSquare tradeAllowed={tradeAllowed} />,
  },
  PAMM: {
    setting: 'pamm_follow_open',
    permission: 'pammCopyAllowed',
    warning: 'pamm',
    content: (tradeAllowed) => <PammSquare tradeAllowed={tradeAllowed} />,
  },
  OriginPlatform: {
    setting: 'follow_open',
    permission: STANDARD_COPY.permission,
    warning: STANDARD_COPY.regionWarning,
    content: (tradeAllowed) => <TwinSquare product={STANDARD_COPY} tradeAllowed={tradeAllowed} />,
  },
};
