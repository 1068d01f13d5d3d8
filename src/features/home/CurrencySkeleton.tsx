import { View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { SkeletonBlock } from '@/components/ui/Skeleton';

/** Holds the place of a row that loads. */
export function CurrencySkeleton({ isLastItem }: { isLastItem: boolean }) {
  return (
    <View
      className={cn(
        'h-14 flex-row items-center gap-4 px-3',
        !isLastItem && 'border-b border-border-50',
      )}
    >
      <View className="flex-1 gap-2">
        <View className="flex-row items-center gap-2">
          <SkeletonBlock className="size-5 rounded-full" />
          <SkeletonBlock className="h-3.5 w-16" />
          <SkeletonBlock className="h-3 w-10" />
        </View>
        <SkeletonBlock className="ms-7 h-2.5 w-12" />
      </View>
      <SkeletonBlock className="h-5 w-16" />
      <SkeletonBlock className="h-5 w-16" />
    </View>
  );
}
