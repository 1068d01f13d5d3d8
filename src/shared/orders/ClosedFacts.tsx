import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { lotsOf } from '@/core/trading/lots';
import { toneOfAmount } from '@/core/trading/priceColors';
import type { Numeric } from '@/core/trading/types';

import { OrderTag, SellIcon } from './OrderTags';

interface ClosedSideProps {
  cmd: Numeric;
  /** Hundredths of a lot. */
  volume: Numeric;
  /** How much of it is closed, where that can be a part. */
  closed?: Numeric;
  /** Whether a position was opened or closed by it. */
  way?: 'in' | 'out';
}

/** What was traded, how much, and which way. */
export function ClosedSide({ cmd, volume, closed, way }: ClosedSideProps) {
  const { t } = useTranslation('order', { keyPrefix: 'mt5Item' });
  const lots = [closed, volume].filter((part) => part !== undefined).map(lotsOf);
  return (
    <>
      <SellIcon methond={Number(cmd)} />
      {way && <OrderTag tone="plain">{way}</OrderTag>}
      <Text className="text-xs text-text-900">{`${lots.join(' / ')} ${t('lots')}`}</Text>
    </>
  );
}

/** A text in the colour of a gain or a loss. */
export const Result = ({
  sign,
  className,
  children,
}: {
  sign: Numeric;
  className?: string;
  children: string;
}) => (
  <Text className={cn('text-sm font-semibold', toneOfAmount(Number(sign)), className)}>
    {children}
  </Text>
);

/** A figure under its name. */
export const Column = ({
  label,
  value,
  isAtEnd = false,
}: {
  label: string;
  value: ReactNode;
  isAtEnd?: boolean;
}) => (
  <View className={cn('gap-1', isAtEnd && 'grow items-end')}>
    <Text className="text-[10px] leading-3 text-text-500">{label}</Text>
    <Text className="text-xs text-text-900">{value}</Text>
  </View>
);
