import { Pressable, Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { DashedDivider } from '@/components/widgets/DashedDivider';
import { formatAmount } from '@/core/trading/format';
import type { Numeric } from '@/core/trading/types';

interface LevelLinkProps {
  label: string;
  price: Numeric | undefined;
  digits?: number;
  disabled?: boolean;
  /** Shows that it is disabled. */
  isMuted?: boolean;
  /** Opens the sheet that changes it. */
  onPress: () => void;
}

/** A price of an order that can be changed. */
export const LevelLink = ({ label, price, digits, disabled, isMuted, onPress }: LevelLinkProps) => (
  <Pressable
    role="button"
    disabled={disabled}
    hitSlop={{ top: 3, bottom: 3, left: 10, right: 10 }}
    onPress={onPress}
    className={cn('shrink', !disabled && 'active:opacity-60')}
  >
    <Text className={cn('text-xs leading-4', isMuted ? 'text-text-300' : 'text-text-700')}>
      {`${label} ${formatAmount(price || 0, digits)}`}
    </Text>
    <View className="pt-px">
      <DashedDivider />
    </View>
  </Pressable>
);
