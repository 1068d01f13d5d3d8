import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';

const TURNING = {
  animationName: {
    from: { transform: [{ rotate: '0deg' }] },
    to: { transform: [{ rotate: '360deg' }] },
  },
  animationDuration: 800,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const;

interface RefreshHintProps {
  refresh: () => Promise<void>;
  className?: string;
}

/** Says how the outside verification goes, and asks the server what has become of it. */
export function RefreshHint({ refresh, className }: RefreshHintProps) {
  const { t } = useTranslation('kyc');
  const [isRefreshing, setRefreshing] = useState(false);

  function press(): void {
    setRefreshing(true);
    void refresh().finally(() => setRefreshing(false));
  }

  return (
    <View className={cn('flex-row items-start gap-2', className)}>
      <Icon name="tan" size={16} className="mt-0.5 text-text-500" />
      <Text className="flex-1 text-xs text-text-600">{t('archive.thirdPartyVerifyHint')}</Text>
      <Pressable
        role="button"
        aria-busy={isRefreshing}
        disabled={isRefreshing}
        hitSlop={12}
        onPress={press}
        className="flex-row items-center gap-1 active:opacity-70"
      >
        <Text className="text-xs text-info-500">{t('archive.refreshShort')}</Text>
        <Animated.View style={isRefreshing && TURNING}>
          <Icon name="refresh-ccw-05" size={14} className="text-info-500" />
        </Animated.View>
      </Pressable>
    </View>
  );
}
