import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';

import type { VideoProps } from './Video.types';

export type { VideoHandle } from './Video.types';

const fill = { width: '100%', height: '100%', objectFit: 'cover' } as const;

/** One video with the browser's controls. It fills its box, of which it may cut the edges off. */
export function Video({
  ref,
  url,
  label,
  startsByItself,
  startsAt,
  onPlayingChange,
  onFail,
  className,
}: VideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  useImperativeHandle(ref, () => ({ pause: () => video.current?.pause() }));
  useEffect(() => {
    if (startsAt && video.current) video.current.currentTime = startsAt;
  }, [startsAt, url]);
  useEffect(() => {
    // Browsers start no sound before the first press; the member then presses "play".
    if (startsByItself) video.current?.play().catch(() => {});
  }, [startsByItself, url]);
  return (
    <View className={className}>
      <video
        ref={video}
        src={url}
        aria-label={label}
        controls
        playsInline
        style={fill}
        onPlay={() => onPlayingChange?.(true)}
        onPause={() => onPlayingChange?.(false)}
        onError={({ currentTarget }) => onFail?.(currentTarget.currentTime)}
      />
    </View>
  );
}
