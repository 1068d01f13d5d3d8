import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import defaultAvatar from '@/assets/images/mine/defualt-avatar.png';
import { cn } from '@/components/ui/cn';

interface AvatarImageProps {
  /** The picture's address; it may be a vector picture. */
  uri?: string | null;
  className?: string;
  /** A circle without it. */
  style?: StyleProp<ViewStyle>;
  /** What `style` leaves open. */
  width?: number;
  height?: number;
}

/** The picture of a member, signal or product; the app's own one while there is none. */
export function AvatarImage({
  uri,
  className,
  style = { borderRadius: 39 },
  width = 39,
  height = 39,
}: AvatarImageProps) {
  const [failed, setFailed] = useState<string>();
  return (
    <View
      // The name stands beside it.
      aria-hidden
      className={cn('overflow-hidden rounded-lg', className)}
      style={[{ width, height }, style]}
    >
      <Image
        source={uri && uri !== failed ? uri : (defaultAvatar as number)}
        contentFit="cover"
        cachePolicy="memory"
        onError={() => setFailed(uri ?? undefined)}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}
