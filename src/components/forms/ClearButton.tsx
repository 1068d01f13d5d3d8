import { useTranslation } from 'react-i18next';
import { Pressable } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { Icon } from '@/components/theme/Icon';

/** Empties the field that it stands in. */
export function ClearButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const colors = useColors();
  return (
    <Pressable role="button" aria-label={t('clear')} hitSlop={14} onPress={onPress}>
      <Icon name="xmark" size={16} color={colors.text500} />
    </Pressable>
  );
}
