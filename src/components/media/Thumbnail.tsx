import { Image, Pressable } from 'react-native';

import { cn } from '@/components/ui/cn';

interface ThumbnailProps {
  url: string;
  /** What screen readers call the picture. */
  name: string;
  /** The length of its sides. */
  size: number;
  resizeMode?: 'cover' | 'contain';
  onPress: () => void;
  className?: string;
}

/** A small picture that opens the large one. */
export function Thumbnail({ url, name, size, resizeMode, onPress, className }: ThumbnailProps) {
  return (
    <Pressable
      role="button"
      aria-label={name}
      onPress={onPress}
      className={cn('overflow-hidden rounded bg-background-100 active:opacity-70', className)}
      style={{ width: size, height: size }}
    >
      <Image
        source={{ uri: url }}
        resizeMode={resizeMode}
        // Android would otherwise unpack a photo whole.
        resizeMethod="resize"
        className="size-full"
      />
    </Pressable>
  );
}
