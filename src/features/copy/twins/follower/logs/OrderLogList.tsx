import { useState } from 'react';
import { View } from 'react-native';

import { SegmentedControl } from '@/components/ui/SegmentedControl';

import type { TwinProduct } from '../../product';
import { useTwinText } from '../../texts';
import { useCopyTotals } from '../useCopyTotals';

import { ClosedLogList } from './ClosedLogList';
import { FiledLogList } from './FiledLogList';
import { OpenLogList } from './OpenLogList';

const LOGS = [
  { key: 'openLog', Log: OpenLogList },
  { key: 'closeLog', Log: ClosedLogList },
  { key: 'failLog', Log: FiledLogList },
] as const;

export interface LogProps {
  product: TwinProduct;
  totals: ReturnType<typeof useCopyTotals>;
}

/** What copying did for the member: openings, closings, and what went wrong. */
export function OrderLogList({ product }: { product: TwinProduct }) {
  const t = useTwinText(product, 'copies');
  const totals = useCopyTotals(product);
  const [shown, setShown] = useState(0);
  const { Log } = LOGS[shown]!;
  return (
    <View className="flex-1">
      <View className="gap-3 px-3 pt-3">
        <SegmentedControl
          values={LOGS.map(({ key }) => t(`orderLog.${key}`))}
          selectedIndex={shown}
          onChange={setShown}
        />
        {totals.header}
      </View>
      <Log product={product} totals={totals} />
    </View>
  );
}
