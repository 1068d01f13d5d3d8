import { Image } from 'react-native';

import { cn } from '@/components/ui/cn';
import { getFlagImage } from '@/core/countries/getFlagImage';

interface NationalStandardProps {
  /** The country's ISO code. */
  code?: string;
  borderRadius?: number;
  className?: string;
}

/** A country's flag in a circle; nothing for a country without one. */
export function NationalStandard({ code, borderRadius = 12, className }: NationalStandardProps) {
  const flag = getFlagImage(code?.toUpperCase());
  return (
    flag && (
      <Image
        source={flag}
        resizeMode="cover"
        className={cn('me-2 size-6', className)}
        style={{ borderRadius }}
      />
    )
  );
}
