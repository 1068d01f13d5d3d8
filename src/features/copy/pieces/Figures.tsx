import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { toneOf } from '@/core/trading/priceColors';
import type { PriceChange } from '@/core/trading/types';

export interface Figure {
  label: string;
  value: ReactNode;
  /** Colours a gain or a loss. */
  tone?: PriceChange;
  /** Tells more about the figure. */
  onPress?: () => void;
}

/** Figures side by side, each below its label. */
export const Figures = ({ figures }: { figures: readonly Figure[] }) => (
  <View className="flex-row gap-1.5">
    {figures.map(({ onPress, ...figure }) =>
      onPress ? (
        <Pressable
          key={figure.label}
          role="button"
          hitSlop={8}
          onPress={onPress}
          className={`${BOX} active:opacity-70`}
        >
          <LabelAndValue {...figure} isExplained />
        </Pressable>
      ) : (
        <View key={figure.label} className={BOX}>
          <LabelAndValue {...figure} />
        </View>
      ),
    )}
  </View>
);

const BOX = 'flex-1 justify-between gap-0.5';

const LabelAndValue = ({ label, value, tone, isExplained }: Figure & { isExplained?: boolean }) => (
  <>
    <View className="flex-row items-center gap-1">
      <Text className="shrink text-xs text-text-500">{label}</Text>
      {isExplained && <Icon name="kyc_tips" size={12} className="text-text-500" />}
    </View>
    {typeof value === 'string' || typeof value === 'number' ? (
      <Text className={`text-sm font-medium ${toneOf(tone)}`}>{value}</Text>
    ) : (
      value
    )}
  </>
);
