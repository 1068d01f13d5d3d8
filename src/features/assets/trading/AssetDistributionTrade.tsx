import { isAwaited } from '@/components/lists/useLoaded';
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
  const balances = useRenewed(loads, [], getMyAccountBalances);
  const { data, status, reload } = balances;
  return (
    <AssetDistribution
      chartData={(data ?? []).map(({ mt_type, loginid, balance_usd }) => ({
        label: orDash`${mt_type}-${loginid}`,
        value: balance_usd,
        currency: 'USD',
      }))}
      loading={loading || isAwaited(balances)}
      isVisible={isVisible}
      onRetry={data === undefined && status === 'failed' ? reload : undefined}
    />
  );
}
