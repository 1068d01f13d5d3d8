import { Image } from 'react-native';

import { getFlagImage } from '@/core/countries/getFlagImage';

interface FlagProps {
  code: string;
  width: number;
  height: number;
}

/** Nothing for a country without a picture. */
export function Flag({ code, width, height }: FlagProps) {
  const picture = getFlagImage(code);
  return (
    picture && (
      <Image
        source={picture}
        resizeMode="cover"
        className="rounded-[3px] border border-border-100"
        style={{ width, height }}
      />
    )
  );
}
