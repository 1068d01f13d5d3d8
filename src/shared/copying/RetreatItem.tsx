import { useTranslation } from 'react-i18next';
import { Image, Text, View } from 'react-native';

import waves from '@/assets/images/copy/waves.png';
import { AvatarImage } from '@/components/widgets/AvatarImage';
import { Card } from '@/components/widgets/Card';
import { ProfitRate } from '@/components/widgets/ProfitRate';
import type { SmartCopyListItem } from '@/core/api/smartCopySignalsApi';

interface RetreatItemProps {
  item: Pick<
    SmartCopyListItem,
    'profile_photo' | 'pamm_name' | 'nickname' | 'total_earning_rate' | 'performace_fee'
  >;
}

/** A signal as a card to look at. */
export function RetreatItem({ item }: RetreatItemProps) {
  const { t } = useTranslation('qelSignalSquare');
  return (
    <Card className="items-center gap-2">
      <AvatarImage uri={item.profile_photo} />
      <View className="max-w-full items-center">
        <Text numberOfLines={1} className="text-sm font-semibold text-text-950">
          {item.pamm_name}
        </Text>
        <Text numberOfLines={1} className="text-xs text-text-500">
          {item.nickname}
        </Text>
      </View>
      <Image
        aria-hidden
        source={waves}
        resizeMode="contain"
        className="h-[42px] w-[180px] max-w-full"
      />
      <View className="w-full flex-row gap-3">
        <View className="flex-1 gap-0.5">
          <Text className="text-xs text-text-500">{t('earningRate')}</Text>
          <ProfitRate
            value={item.total_earning_rate}
            showPlusSign
            className="text-sm font-semibold"
          />
        </View>
        <View className="flex-1 items-end gap-0.5">
          <Text className="text-end text-xs text-text-500">{t('profitRatio')}</Text>
          <Text className="text-sm font-semibold text-text-950">{item.performace_fee ?? 0}%</Text>
        </View>
      </View>
    </Card>
  );
}
