import { View } from 'react-native';

import { SkeletonBlock } from '@/components/ui/Skeleton';
import { Card } from '@/components/widgets/Card';

/** Stands for a card with a heading and some lines, as most lists of records have them. */
export const CardSkeleton = ({ lines = 3 }: { lines?: number }) => (
  <Card className="mb-3 gap-3">
    <SkeletonBlock className="w-2/5" />
    {Array.from({ length: lines }, (_, line) => (
      <View key={line} className="flex-row justify-between">
        <SkeletonBlock className="h-3 w-1/4" />
        <SkeletonBlock className="h-3 w-1/3" />
      </View>
    ))}
  </Card>
);
