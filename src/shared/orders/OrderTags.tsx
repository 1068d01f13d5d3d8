import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { getBuySellText, getBuySellType, getPendingBuySellText } from '@/core/trading/orderTexts';

const TONES = {
  buy: ['bg-background-success', 'text-success-600'],
  sell: ['bg-background-error', 'text-error-600'],
  plain: ['bg-background-100', 'text-text-700'],
} as const;

/** A small label in a line about an order. */
export function OrderTag({ tone, children }: { tone: keyof typeof TONES; children: ReactNode }) {
  const [ground, ink] = TONES[tone];
  return (
    <View className={cn('rounded px-1', ground)}>
      <Text className={cn('text-[10px] leading-4', ink)}>{children}</Text>
    </View>
  );
}

interface SideProps {
  /** A `SELL_BUY` value. */
  methond: number;
}

const toneOf = (methond: number) => (getBuySellType(methond) ? 'sell' : 'buy');

/** The side of an order: buy or sell. */
export const SellText = ({ methond }: SideProps) => (
  <OrderTag tone={toneOf(methond)}>{getBuySellText(methond)}</OrderTag>
);

/** The type of an order, with limits and stops by their names. */
export const SellIcon = ({ methond }: SideProps) => (
  <OrderTag tone={toneOf(methond)}>{getPendingBuySellText(methond)}</OrderTag>
);
