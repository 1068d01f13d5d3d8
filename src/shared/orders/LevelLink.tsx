import { Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { DashedDivider } from '@/components/widgets/DashedDivider';
import { formatAmount } from '@/core/trading/format';
import type { Numeric } from '@/core/trading/types';

import { CardButton } from './OrderCard';

interface LevelLinkProps {
  label: string;
  price: Numeric | undefined;
  digits?: number;
  isInert?: boolean;
  /** Shows that it is inert. */
  isMuted?: boolean;
  /** Opens the sheet that changes it. */
  onPress: () => void;
}

/** A price of an order that can be changed. */
export const LevelLink = ({ label, price, digits, isInert, isMuted, onPress }: LevelLinkProps) => (
  <CardButton
    isInert={isInert}
    hitSlop={{ top: 3, bottom: 3, left: 10, right: 10 }}
    onPress={onPress}
    className="shrink"
  >
    <Text className={cn('text-xs leading-4', isMuted ? 'text-text-300' : 'text-text-700')}>
      {`${label} ${formatAmount(price || 0, digits)}`}
    </Text>
    <View className="pt-px">
      <DashedDivider />
    </View>
  </CardButton>
);
