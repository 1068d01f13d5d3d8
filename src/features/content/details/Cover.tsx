import { Image } from 'react-native';

import { usePictureRatios } from '@/components/media/usePictureRatios';

/** The picture above a publication, which leaves no empty frame where it can't be had. */
export function Cover({ picture }: { picture: string | undefined }) {
  const isMissing = usePictureRatios([picture])(picture) === null;
  if (isMissing) return null;
  return (
    <Image
      source={{ uri: picture }}
      resizeMode="cover"
      className="aspect-video w-full rounded-lg bg-background-100"
    />
  );
}
