import { Text, type StyleProp, type TextStyle } from 'react-native';

import { iconMap, type IconName } from './iconMap';

export type { IconName };

interface IconProps {
  name: IconName;
  color?: string;
  size?: number;
  width?: number;
  height?: number;
  className?: string;
  style?: StyleProp<TextStyle>;
}

/** A glyph of the icon font, centred in its box. A name that the font lacks leaves the box empty. */
export function Icon({ name, color, size = 24, width, height, className, style }: IconProps) {
  return (
    <Text
      className={className}
      accessible={false}
      aria-hidden
      allowFontScaling={false}
      style={[
        {
          width: width || size,
          height: height || size,
          fontFamily: 'iconfont',
          fontSize: size,
          lineHeight: size,
          textAlign: 'center',
          textAlignVertical: 'center',
          includeFontPadding: false,
        },
        color ? { color } : null,
        style,
      ]}
    >
      {iconMap[name]}
    </Text>
  );
}
