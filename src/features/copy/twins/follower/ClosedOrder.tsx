import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { ProfitRate } from '@/components/widgets/ProfitRate';
import type { CopyCloseLogRecord } from '@/core/api/followCopiesApi';

import type { Figure } from '../../pieces/Figures';

import { lotsOrDash, PlatformItems, SideTag } from './PlatformItems';

interface ClosedOrderProps {
  record: CopyCloseLogRecord;
  /** Names the profit. */
  right: string;
  lots: string;
  /** The number shown after "#". */
  number: CopyCloseLogRecord['signal_id'];
  columns: readonly Figure[];
  footer?: ReactNode;
  onPress?: () => void;
  isCard?: boolean;
}

/** An order of a copy that was closed, with its profit. */
export const ClosedOrder = ({ record, right, lots, number, ...rest }: ClosedOrderProps) => (
  <PlatformItems symbol={record.symbol} name={record.signal_name} right={right} {...rest}>
    <View className="shrink flex-row flex-wrap items-center gap-1.5">
      <SideTag cmd={record.cmd} />
      <Text className="text-xs text-text-900">{`${lotsOrDash(record.volume)} ${lots}`}</Text>
      <Text className="text-xs text-text-500">#{number}</Text>
    </View>
    <ProfitRate
      value={record.close_profit}
      showPlusSign
      showPercentage={false}
      currency={record.currency || 'USD'}
      className="text-sm font-semibold"
    />
  </PlatformItems>
);
