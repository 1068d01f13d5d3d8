import { Image } from 'expo-image';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { profitText } from '@/components/widgets/profitText';
import type { SmartCopyListItem } from '@/core/api/smartCopySignalsApi';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

interface RecentlyViewedProps {
  item: Pick<SmartCopyListItem, 'uuid' | 'profile_photo' | 'pamm_name' | 'total_earning_rate'>;
}

const BAND = 'absolute inset-x-0 h-[35%] flex-row items-center gap-1 px-2';

/** A signal of the app's own platform as a small picture that leads to it. */
export function RecentlyViewed({ item }: RecentlyViewedProps) {
  const { goToSignalDetail } = useAppNavigation();
  const rate = parseFloat(String(item.total_earning_rate));
  return (
    <Pressable
      role="button"
      onPress={() => goToSignalDetail(item.uuid)}
      className="h-20 w-full min-w-[30%] overflow-hidden rounded-lg bg-background-card active:opacity-70"
    >
      <Image
        aria-hidden
        source={item.profile_photo}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
      <View className={`${BAND} top-0 bg-linear-to-b from-black/80 from-50% to-transparent`}>
        <Text
          numberOfLines={1}
          maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
          className="shrink text-xs text-white"
        >
          {item.pamm_name}
        </Text>
      </View>
      <View className={`${BAND} bottom-0 bg-linear-to-t from-black/80 from-50% to-transparent`}>
        <Icon name="top_qel" size={12} className="text-text-label-white" />
        <Text maxFontSizeMultiplier={CONTROL_TEXT_SCALE} className="text-xs text-text-label-white">
          {Number.isNaN(rate) ? '-%' : profitText(rate)}
        </Text>
      </View>
    </Pressable>
  );
}
