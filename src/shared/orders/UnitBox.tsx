import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';

/** Tells what the number field beside it holds. */
export const UnitBox = ({ text }: { text: string }) => (
  <View className="h-10 min-w-20 items-center justify-center rounded-lg border border-border-100 px-2">
    <Text maxFontSizeMultiplier={CONTROL_TEXT_SCALE} className="text-sm text-text-700">
      {text}
    </Text>
  </View>
);

export const LotsText = () => <UnitBox text={useTranslation('trade').t('lots')} />;
