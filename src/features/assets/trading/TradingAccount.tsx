import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { RefreshControl } from '@/components/lists/RefreshControl';

import { Control } from '../Control';
import { TotalAssets } from '../TotalAssets';
import { useWalletReport } from '../useWalletReport';

/** What the member's trading accounts hold. Another number of `loads` renews everything. */
export function TradingAccount({ loads }: { loads: number }) {
  const [pulls, setPulls] = useState(0);
  const [, setVisible] = useState(false);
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
      </View>
    </ScrollView>
  );
}
