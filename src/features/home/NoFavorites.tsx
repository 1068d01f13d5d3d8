import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { Icon } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';

/** Tells a member without favorites what they are for, and leads to the symbols. */
export function NoFavorites({ onBrowse }: { onBrowse: () => void }) {
  const { t } = useTranslation('home');
  const colors = useColors();
  return (
    <View className="items-center px-10 pt-16">
      <View className="size-14 items-center justify-center rounded-full bg-background-100">
        <Icon name="a-unlove1" size={26} color={colors.text600} />
      </View>
      <Text className="mt-4 text-center text-base font-semibold text-text-950">
        {t('noFavorites.title')}
      </Text>
      <Text className="mt-1 text-center text-sm leading-5 text-text-500">
        {t('noFavorites.hint')}
      </Text>
      <Button className="mt-5 min-w-40" onPress={onBrowse}>
        <ButtonText>{t('noFavorites.browse')}</ButtonText>
      </Button>
    </View>
  );
}
