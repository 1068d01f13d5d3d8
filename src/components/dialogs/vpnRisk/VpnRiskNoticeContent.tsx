import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Checkbox } from '@/components/widgets/Checkbox';

interface VpnRiskNoticeContentProps {
  dontRemindToday: boolean;
  onDontRemindTodayChange: (dontRemindToday: boolean) => void;
}

export function VpnRiskNoticeContent({
  dontRemindToday,
  onDontRemindTodayChange,
}: VpnRiskNoticeContentProps) {
  const { t } = useTranslation();
  return (
    <View className="gap-3">
      <Text className="text-sm text-text-900">{t('alertDialog.vpnRiskNotice.message')}</Text>
      <View className="rounded-lg bg-warning-50 p-3">
        <Text className="text-[13px] text-text-500 dark:text-text-700">
          {t('alertDialog.vpnRiskNotice.risk')}
        </Text>
      </View>
      <Checkbox
        checked={dontRemindToday}
        size={18}
        indicatorShape="roundedSquare"
        onPress={() => onDontRemindTodayChange(!dontRemindToday)}
      >
        <Text className="shrink text-sm text-text-700">
          {t('alertDialog.vpnRiskNotice.dontRemindToday')}
        </Text>
      </Checkbox>
    </View>
  );
}
