/*
 * Loads the member's signature image and shows it under a heading, below a dividing line.
 */
import { useTranslation } from 'react-i18next';
import { Image, Text, View } from 'react-native';

import { useLoaded } from '@/components/lists/useLoaded';
import { getSignImage } from '@/core/api/identityApi';

/** The signature that the member has drawn before, which their agreement stands for. */
export function StoredSignature() {
  const { t } = useTranslation('contractAgreement');
  const { data } = useLoaded([], getSignImage);
  // Without an image nothing is drawn, not even the divider, so the consent card above it looks
  // complete on its own.
  if (!data?.image) return null;
  return (
    <View className="mt-3 gap-2 border-t border-border-100 pt-3">
      <Text className="text-xs text-text-500">{t('details.signature')}</Text>
      <Image
        source={{ uri: data.image }}
        resizeMode="contain"
        accessibilityLabel={t('details.signature')}
        className="h-16 w-40 self-start rounded-lg"
      />
    </View>
  );
}
