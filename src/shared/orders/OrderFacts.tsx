import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { SymbolIcon } from '@/components/widgets/SymbolIcon';
import { copyToClipboard } from '@/core/copyToClipboard';
import { inFull } from '@/core/format/number';
import type { SymbolSvg } from '@/core/trading/types';

/** One panel of a sheet about an order. */
export const FactPanel = ({ children }: { children: ReactNode }) => (
  <View className="mx-3 mt-3 gap-3 rounded-lg bg-background-50 p-3">{children}</View>
);

/** A line of a panel: one part at its start, another at its end. */
export const FactLine = ({ start, end }: { start: ReactNode; end?: ReactNode }) => (
  <View className="flex-row flex-wrap items-center gap-x-3 gap-y-1.5">
    <View className="shrink flex-row flex-wrap items-center gap-1.5">{start}</View>
    {end && <View className="ms-auto flex-row items-center gap-1.5">{end}</View>}
  </View>
);

/** A symbol with its icon. */
export const SymbolName = ({ symbol, svg }: { symbol: string; svg?: SymbolSvg | '' }) => (
  <>
    <SymbolIcon symbol={symbol} svg={svg} />
    <Text className="shrink text-sm font-semibold text-text-900">{symbol}</Text>
  </>
);

/** A number that can be copied. */
export function CopiedNumber({ value, prefix = '' }: { value?: string | number; prefix?: string }) {
  const { t } = useTranslation();
  return (
    <Pressable
      role="button"
      aria-label={`${t('copy')} ${value ?? ''}`}
      hitSlop={10}
      onPress={() => copyToClipboard(value ?? '')}
      className="flex-row items-center gap-1 active:opacity-60"
    >
      <Text className="text-sm text-text-900">{`${prefix}${value ?? ''}`}</Text>
      <Icon name="copy" size={16} className="text-text-500" />
    </Pressable>
  );
}

interface FactProps {
  label: string;
  /** A text, or an element that draws itself. */
  value: ReactNode;
  valueClassName?: string;
}

/** What a figure means, and the figure. */
export const Fact = ({ label, value, valueClassName }: FactProps) => (
  <View className="flex-row flex-wrap items-start justify-end gap-x-4">
    <Text className="grow text-sm text-text-700">{label}</Text>
    {typeof value === 'string' || typeof value === 'number' ? (
      <Text className={cn('shrink text-end text-sm text-text-900', valueClassName)}>
        {inFull(value)}
      </Text>
    ) : (
      value
    )}
  </View>
);
