import type { ReactNode } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';

import { cn } from './cn';

const PULSE = {
  animationName: { from: { opacity: 0.3 }, to: { opacity: 0.7 } },
  animationDuration: '800ms',
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
} as const;

/** Stands in for content that loads. One animation moves all the blocks in it. */
export function Skeleton({ className, children }: { className?: string; children: ReactNode }) {
  return (
    <Animated.View aria-hidden style={PULSE} className={className}>
      {children}
    </Animated.View>
  );
}

export function SkeletonBlock({ className }: { className?: string }) {
  return <View className={cn('h-4 rounded bg-background-300', className)} />;
}
