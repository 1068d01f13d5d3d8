import { useEffect, useState } from 'react';
import { Image } from 'react-native';

/** A picture over the whole width, as high as it is by nature. */
export function HtmlPicture({ src }: { src: string }) {
  const [aspectRatio, setAspectRatio] = useState<number>();
  useEffect(() => {
    Image.getSize(
      src,
      (width, height) => setAspectRatio(width / height),
      () => {}, // The empty frame stays.
    );
  }, [src]);
  return (
    <Image
      source={{ uri: src }}
      resizeMode="contain"
      className="my-2 w-full bg-background-50"
      style={aspectRatio ? { aspectRatio } : { height: 200 }}
    />
  );
}
