import { useTranslation } from 'react-i18next';

import type { WalletReport } from '@/core/api/assetsApi';

import { AssetDistribution, type DistributionEntry } from '../AssetDistribution';

interface AssetDistributionPandectProps {
  data: WalletReport | null | undefined;
  loading: boolean;
  isVisible: boolean;
  /** Given when the report could not be loaded. */
  onRetry?: () => void;
}

/** The member's money by where it lies. */
export function AssetDistributionPandect({ data, ...card }: AssetDistributionPandectProps) {
  const { t } = useTranslation('assetsPandect', { keyPrefix: 'distribution' });
  const entry = (
    key: NonNullable<DistributionEntry['key']>,
    value: DistributionEntry['value'] | undefined,
    currency: string | undefined,
  ): DistributionEntry => ({ key, label: t(key), value: value ?? 0, currency: currency || 'USD' });
  return (
    <AssetDistribution
      chartData={
        data
          ? [
              entry('wallet', data.wallet_amount, data.wallet_currency),
              entry('trading', data.trade_amount, data.total_currency),
              entry('social', data.social_amount, data.social_currency),
              entry('pamm', data.pamm_amount, data.pamm_currency),
            ]
          : []
      }
      {...card}
    />
  );
}
