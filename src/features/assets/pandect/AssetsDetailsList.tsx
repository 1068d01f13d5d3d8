import { useRef, useState } from 'react';
import { View } from 'react-native';

import { CardSkeleton } from '@/components/lists/CardSkeleton';
import { PagedList } from '@/components/lists/PagedList';
import { MovementCard } from '@/shared/funding/MovementCard';
import { MovementDetails, type MovementDetailsRef } from '@/shared/funding/MovementDetails';

import { Control } from '../Control';
import { TotalAssets } from '../TotalAssets';
import { useWalletReport } from '../useWalletReport';

import { AssetDistributionPandect } from './AssetDistributionPandect';
import { FundStatistics } from './FundStatistics';
import { ListDownSelect } from './ListDownSelect';
import { useFundHistory } from './useFundHistory';

/** All that the member has, and how it came and went. Another number of `loads` renews everything. */
export function AssetsDetailsList({ loads }: { loads: number }) {
  const [pulls, setPulls] = useState(0);
  const [isVisible, setVisible] = useState(false);
  const details = useRef<MovementDetailsRef>(null);
  const wallet = useWalletReport(loads && loads + pulls);
  const { list, filters, change, isSwitching } = useFundHistory(loads);

  function refresh(): Promise<void> {
    setPulls((count) => count + 1);
    return list.refresh();
  }

  return (
    <>
      <PagedList
        list={{ ...list, refresh }}
        contentClassName="p-3"
        skeleton={<CardSkeleton />}
        header={
          <View className="gap-3 pb-3">
            <TotalAssets type="pandect" data={wallet.data} onVisibleChange={setVisible} />
            <Control />
            <FundStatistics loads={loads && loads + pulls} />
            <AssetDistributionPandect {...wallet} isVisible={isVisible} />
            <ListDownSelect
              loads={loads && loads + pulls}
              filters={filters}
              onChange={change}
              flowLoading={isSwitching}
            />
          </View>
        }
        renderItem={(record) => (
          <View className="pb-3">
            <MovementCard
              record={record}
              scope="member"
              onPress={(chosen) => details.current?.open(chosen)}
            />
          </View>
        )}
      />
      <MovementDetails ref={details} scope="member" />
    </>
  );
}
