import { encodeQR } from 'qr';
import type { Ref } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { useColors } from '@/components/theme/ColorMode';

interface QrCodeProps {
  /** For drawing the code as a picture. */
  ref?: Ref<View>;
  text: string;
  /** What screen readers say. */
  label: string;
  /** Points, with the pale edge that scanners need. */
  size: number;
}

/** The dark modules of a code as the outline of unit squares. */
const outlineOf = (modules: readonly (readonly boolean[])[]): string =>
  modules
    .flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')))
    .join('');

/** A text that cameras read. It is dark on white in both colour modes, or many could not. */
export function QrCode({ ref, text, label, size }: QrCodeProps) {
  const colors = useColors();
  const modules = encodeQR(text, 'raw', { border: 4 });
  // Modules of whole points have sharp edges in small pictures too.
  const drawn = Math.max(1, Math.floor(size / modules.length)) * modules.length;
  return (
    <View
      ref={ref}
      collapsable={false}
      accessible
      role="img"
      aria-label={label}
      className="items-center justify-center bg-white"
      style={{ width: size, height: size }}
    >
      <Svg width={drawn} height={drawn} viewBox={`0 0 ${modules.length} ${modules.length}`}>
        <Path d={outlineOf(modules)} fill={colors.textLabelBlack} />
      </Svg>
    </View>
  );
}
