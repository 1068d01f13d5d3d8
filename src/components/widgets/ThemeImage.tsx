import { Image, type ImageProps, type ImageSourcePropType } from 'react-native';

import { useColorMode } from '@/components/theme/ColorMode';

/** An address, or a picture of the app. */
type Picture = string | ImageSourcePropType;

interface ThemeImageProps extends Omit<ImageProps, 'source'> {
  lightImage?: Picture;
  darkImage?: Picture;
  /** Shown when the mode has no picture of its own. */
  fallbackImage?: Picture;
}

export function ThemeImage({ lightImage, darkImage, fallbackImage, ...rest }: ThemeImageProps) {
  const { colorMode } = useColorMode();
  const picture = (colorMode === 'dark' ? darkImage : lightImage) || fallbackImage;
  return <Image source={typeof picture === 'string' ? { uri: picture } : picture} {...rest} />;
}
