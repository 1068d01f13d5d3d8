import { getMyAccountBalances } from '@/core/api/assetsApi';
import { orDash } from '@/core/format/orDash';

import { AssetDistribution } from '../AssetDistribution';
import { useRenewed } from '../useRenewed';

interface AssetDistributionTradeProps {
  loads: number;
  /** True while the totals above load. */
  loading: boolean;
  isVisible: boolean;
}

/** How the balances are spread over the live trading accounts. */
export function AssetDistributionTrade(props: AssetDistributionTradeProps) {
  const { loads, loading, isVisible } = props;
  const { data, status, reload } = useRenewed(loads, [], getMyAccountBalances);
  const isMissing = data === undefined;
  return (
    <AssetDistribution
      chartData={(data ?? []).map(({ mt_type, loginid, balance_usd }) => ({
        label: orDash`${mt_type}-${loginid}`,
        value: balance_usd,
        currency: 'USD',
      }))}
      loading={loading || (isMissing && status !== 'failed')}
      isVisible={isVisible}
      onRetry={isMissing && status === 'failed' ? reload : undefined}
    />
  );
}
