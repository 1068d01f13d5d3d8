import { useState } from 'react';
import { View } from 'react-native';

import { SegmentedControl } from '@/components/ui/SegmentedControl';

import type { TwinProduct } from '../../product';
import { useTwinText } from '../../texts';
import { useCopyTotals } from '../useCopyTotals';

import { CopyCommissionList } from './CopyCommissionList';
import { CopyEarningsList } from './CopyEarningsList';

/** What the member's copies earned, and what they cost. */
export function CopyProfitTab({ product }: { product: TwinProduct }) {
  const t = useTwinText(product, 'copies');
  const totals = useCopyTotals(product);
  const [shown, setShown] = useState(0);
  const List = shown === 0 ? CopyEarningsList : CopyCommissionList;
  return (
    <View className="flex-1">
      <View className="gap-3 px-3 pt-3">
        {totals.header}
        <SegmentedControl
          values={[t('followEarnings.earningsRecord'), t('followEarnings.commissionRecord')]}
          selectedIndex={shown}
          onChange={setShown}
        />
      </View>
      <List product={product} totals={totals} />
    </View>
  );
}
