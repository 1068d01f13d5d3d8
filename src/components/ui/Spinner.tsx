import { useTranslation } from 'react-i18next';
import { ActivityIndicator, type ColorValue } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';

interface SpinnerProps {
  size?: number;
  color?: ColorValue;
}

export function Spinner({ size = 20, color }: SpinnerProps) {
  const colors = useColors();
  const { t } = useTranslation();
  return (
    <ActivityIndicator aria-label={t('loading')} size={size} color={color ?? colors.text950} />
  );
}
