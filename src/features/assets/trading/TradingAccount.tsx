import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { RefreshControl } from '@/components/lists/RefreshControl';
import { useDelayedRender } from '@/core/hooks/useDelayedRender';

import { Control } from '../Control';
import { TotalAssets } from '../TotalAssets';
import { useWalletReport } from '../useWalletReport';

import { AssetDistributionTrade } from './AssetDistributionTrade';
import { EquityLineCard } from './EquityLineCard';
import { TransactionStatistics } from './TransactionStatistics';

/** What the member's trading accounts hold. Another number of `loads` renews everything. */
export function TradingAccount({ loads }: { loads: number }) {
  const [pulls, setPulls] = useState(0);
  const [isVisible, setVisible] = useState(false);
  const areChartsDrawn = useDelayedRender();
  const renewals = loads && loads + pulls;
  const wallet = useWalletReport(renewals);
  return (
    <ScrollView
      className="flex-1"
      showsVerticalScrollIndicator={false}
      refreshControl={
        <RefreshControl refreshing={false} onRefresh={() => setPulls((count) => count + 1)} />
      }
    >
      <View className="gap-3 p-3">
        <TotalAssets type="tradingAccount" data={wallet.data} onVisibleChange={setVisible} />
        <Control />
        <TransactionStatistics loads={renewals} />
        {areChartsDrawn && (
          <>
            <AssetDistributionTrade
              loads={renewals}
              loading={wallet.loading}
              isVisible={isVisible}
            />
            <EquityLineCard loads={renewals} />
          </>
        )}
      </View>
    </ScrollView>
  );
}
