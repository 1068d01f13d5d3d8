import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

/** The copy tab has no screen of its own: its button opens the copy-trading pages. */
export default function CopyTabPlaceholder() {
  const { t } = useTranslation();
  return (
    <View className="flex-1 items-center justify-center bg-background-0">
      <Text className="text-text-900">{t('tabs.followTrade')}</Text>
    </View>
  );
}
