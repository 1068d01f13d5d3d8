import type { ReactElement } from 'react';
import { Text, View } from 'react-native';

import { useRoomFor } from '@/components/theme/screenSize';
import { cn } from '@/components/ui/cn';

export interface FooterItem {
  label: string;
  /** An element stands alone, without the label. */
  value: string | ReactElement;
}

const SIDES = [
  { box: 'items-start', text: 'text-start' },
  { box: 'items-end', text: 'text-end' },
];
const MIDDLE = { box: 'items-center', text: 'text-center' };

/** Figures side by side: the first and the last keep to the edges. */
export function FooterView({ items }: { items: readonly FooterItem[] }) {
  const size = useRoomFor(items.length) ? 'text-sm' : 'text-xs';
  return (
    <View className="flex-row gap-2">
      {items.map(({ label, value }, index) => {
        const isEdge = index === 0 || index === items.length - 1;
        const side = (isEdge && SIDES[Math.min(index, 1)]) || MIDDLE;
        return (
          <View key={label} className={cn('flex-1 justify-between gap-0.5', side.box)}>
            {typeof value === 'string' ? (
              <>
                <Text className={cn('text-xs text-text-500', side.text)}>{label}</Text>
                <Text className={cn('text-text-950', size, side.text)}>{value}</Text>
              </>
            ) : (
              value
            )}
          </View>
        );
      })}
    </View>
  );
}
