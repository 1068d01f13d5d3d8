import { useTranslation } from 'react-i18next';
import { Pressable } from 'react-native';

import { Icon } from '@/components/theme/Icon';

interface BackButtonProps {
  onPress: () => void;
  color?: string;
}

/** The arrow at the start of a header. */
export function BackButton({ onPress, color }: BackButtonProps) {
  const { t } = useTranslation();
  return (
    <Pressable
      role="button"
      aria-label={t('back')}
      onPress={onPress}
      className="size-11 justify-center active:opacity-70"
    >
      <Icon name="back" size={16} color={color} className="text-text-900 rtl:-scale-x-100" />
    </Pressable>
  );
}
