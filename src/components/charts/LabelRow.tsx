import { Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';

/** Labels over the bottom of a chart. They run as its axis does: from left to right in every language. */
export function LabelRow({ labels, className }: { labels: readonly string[]; className?: string }) {
  return (
    <View
      pointerEvents="none"
      style={{ direction: 'ltr' }}
      className={cn('absolute inset-x-0 bottom-1 flex-row', className)}
    >
      {labels.map((label, index) => (
        <Text
          key={index}
          numberOfLines={1}
          className="flex-1 text-center text-[10px] text-text-700"
        >
          {label}
        </Text>
      ))}
    </View>
  );
}
