import type { ComponentProps, ReactNode } from 'react';
import { Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import type { NumericValue } from '@/core/format/number';

import { figureText } from '../figures';

import { Recent } from './Recent';

interface StatPanelProps extends ComponentProps<typeof Recent> {
  name: string;
  total: NumericValue;
  /** The first row of a card stands on the card itself. */
  isFirst?: boolean;
  /** Stands beside the latest figures. */
  right?: ReactNode;
  /** Stands below them. */
  children?: ReactNode;
  className?: string;
}

/** A figure of the dashboard with what it was today and yesterday. */
export const StatPanel = ({
  name,
  total,
  isFirst = false,
  right,
  children,
  className,
  ...recent
}: StatPanelProps) => (
  <View className={cn('gap-2', !isFirst && 'rounded-lg bg-background-50 p-3', className)}>
    <Text className="text-xs text-text-600">{name}</Text>
    <Text className={cn('font-semibold text-text-950', isFirst ? 'text-xl' : 'text-base')}>
      {figureText(total, recent.format)}
    </Text>
    <View className="flex-row flex-wrap justify-between gap-x-4 gap-y-2">
      <Recent {...recent} />
      {right}
    </View>
    {children}
  </View>
);
