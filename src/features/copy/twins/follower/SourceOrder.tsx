import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { InfoList, type InfoListRow } from '@/components/lists/InfoList';
import { Divider } from '@/components/ui/Divider';
import { SymbolIcon } from '@/components/widgets/SymbolIcon';
import { inFull } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

interface SourceOrderProps {
  heading: string;
  symbol: string;
  tag: ReactNode;
  lots: string;
  price: Numeric;
  facts: readonly InfoListRow[];
}

/** The signal's order behind one of the copy, below it in a sheet. */
export const SourceOrder = ({ heading, symbol, tag, lots, price, facts }: SourceOrderProps) => (
  <View className="gap-3">
    <DividedHeading text={heading} />
    <View className="flex-row items-center gap-1.5">
      <SymbolIcon symbol={symbol} />
      <Text className="text-sm font-semibold text-text-950">{symbol}</Text>
    </View>
    <View className="flex-row items-center gap-2">
      {tag}
      <Text className="flex-1 text-xs text-text-900">{lots}</Text>
      <Text className="text-sm text-text-950">{inFull(price)}</Text>
    </View>
    <InfoList data={facts} />
  </View>
);

export const DividedHeading = ({ text }: { text: string }) => (
  <View className="flex-row items-center gap-2">
    <Divider className="flex-1" />
    <Text className="text-xs text-text-500">{text}</Text>
    <Divider className="flex-1" />
  </View>
);
