import { ActivityIndicator, type ColorValue } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';

interface SpinnerProps {
  size?: number;
  color?: ColorValue;
}

export function Spinner({ size = 20, color }: SpinnerProps) {
  const colors = useColors();
  return <ActivityIndicator size={size} color={color ?? colors.text950} />;
}
