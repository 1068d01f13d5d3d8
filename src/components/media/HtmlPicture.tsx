import { useEffect, useState } from 'react';
import { Image, Pressable } from 'react-native';

import { openOutside } from '@/platform/links';

interface HtmlPictureProps {
  src: string;
  alt?: string;
  /** Where a press leads. */
  href?: string;
}

/** A picture in its own size, or as wide as there is room. One that cannot be loaded leaves no gap. */
export function HtmlPicture({ src, alt, href }: HtmlPictureProps) {
  const [size, setSize] = useState<{ width: number; height: number } | 'unknown' | 'failed'>(
    'unknown',
  );
  useEffect(() => {
    Image.getSize(
      src,
      (width, height) => setSize({ width, height }),
      () => setSize('failed'),
    );
  }, [src]);
  if (size === 'failed') return null;

  const picture = (
    <Image
      source={{ uri: src }}
      alt={alt}
      resizeMode="contain"
      // Android cannot draw a very large picture whole.
      resizeMethod="resize"
      className="my-2 w-full"
      style={
        size === 'unknown'
          ? { height: 200 }
          : { maxWidth: size.width, aspectRatio: size.width / size.height }
      }
    />
  );
  return href ? (
    <Pressable
      role="link"
      aria-label={alt || href}
      onPress={() => void openOutside(href).catch(() => {})}
    >
      {picture}
    </Pressable>
  ) : (
    picture
  );
}
