import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';
import { formatAmount } from '@/core/trading/format';
import { toneOfAmount } from '@/core/trading/priceColors';

/** The tick of a choice, or the empty ring. */
const Tick = ({ isOn, size }: { isOn: boolean; size: number }) => (
  <View
    className={cn('rounded-full', !isOn && 'border border-border-300')}
    style={{ width: size, height: size }}
  >
    {isOn && <Icon name="yes1" size={size} className="text-primary-950" />}
  </View>
);

interface SymbolButtonProps {
  symbol: string;
  isSelected: boolean;
  onPress: () => void;
}

export const SymbolButton = ({ symbol, isSelected, onPress }: SymbolButtonProps) => (
  <ChoicePressable
    role="checkbox"
    aria-checked={isSelected}
    hitSlop={4}
    onPress={onPress}
    className={cn(
      'h-8 flex-row items-center gap-1.5 rounded-md border bg-background-0 px-2.5',
      isSelected ? 'border-primary-950' : 'border-border-200',
    )}
  >
    <Text className="text-xs text-text-900">{symbol}</Text>
    <Tick isOn={isSelected} size={10} />
  </ChoicePressable>
);

interface OrderTypeOptionProps {
  label: string;
  /** How many positions. */
  count: number;
  profit: string;
  isChosen: boolean;
  disabled: boolean;
  onPress: () => void;
}

export const OrderTypeOption = ({
  label,
  count,
  profit,
  isChosen,
  disabled,
  onPress,
}: OrderTypeOptionProps) => (
  <ChoicePressable
    role="radio"
    aria-checked={isChosen}
    disabled={disabled}
    onPress={onPress}
    className={cn(
      'min-h-11 flex-row items-center gap-2 rounded-md px-2 py-1.5',
      isChosen ? 'bg-primary-50' : 'active:bg-background-100',
    )}
  >
    <Tick isOn={isChosen} size={16} />
    <Text className={cn('shrink text-sm', disabled ? 'text-text-300' : 'text-text-900')}>
      {label}
    </Text>
    <View className="h-4 min-w-4 items-center justify-center rounded-full bg-background-200 px-1">
      <Text className="text-[10px] leading-3 text-text-700">{count}</Text>
    </View>
    <Text
      className={cn('flex-1 text-end text-sm', toneOfAmount(Number(profit)))}
      style={{ fontVariant: ['tabular-nums'] }}
    >
      {profit === '0' ? profit : formatAmount(profit, 2)}
    </Text>
  </ChoicePressable>
);
