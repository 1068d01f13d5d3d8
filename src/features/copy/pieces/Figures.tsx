import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

export interface Figure {
  label: string;
  value: ReactNode;
}

/** Figures side by side, each below its label. */
export const Figures = ({ figures }: { figures: readonly Figure[] }) => (
  <View className="flex-row gap-3">
    {figures.map(({ label, value }) => (
      <View key={label} className="flex-1 justify-between gap-0.5">
        <Text className="text-xs text-text-500">{label}</Text>
        {typeof value === 'string' || typeof value === 'number' ? (
          <Text className="text-sm font-medium text-text-950">{value}</Text>
        ) : (
          value
        )}
      </View>
    ))}
  </View>
);
