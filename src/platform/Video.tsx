import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView, type VideoPlayer } from 'expo-video';
import { useEffect, useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';

import type { VideoProps } from './Video.types';
import { videosOnScreen } from './videosOnScreen';

export type { VideoHandle } from './Video.types';

const loadAsUsual = (player: VideoPlayer) => {
  player.bufferOptions = {};
};

/** One video with the system's controls. It fills its box, of which it may cut the edges off. */
export function Video({
  ref,
  url,
  startsByItself,
  startsAt,
  onPlayingChange,
  onFail,
  className,
}: VideoProps) {
  const player = useVideoPlayer(url, (player) => {
    if (startsAt) player.currentTime = startsAt;
    if (startsByItself) player.play();
    // Of each video on the screen Android loads 50 seconds ahead, though nobody plays it.
    else player.bufferOptions = { preferredForwardBufferDuration: 1 };
  });
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    if (isPlaying && !startsByItself) loadAsUsual(player);
    onPlayingChange?.(isPlaying);
  });
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onFail?.(player.currentTime);
  });
  useEffect(() => {
    videosOnScreen.add(player);
    return () => void videosOnScreen.delete(player);
  }, [player]);
  useImperativeHandle(ref, () => ({ pause: () => player.pause() }), [player]);
  return (
    <View className={className}>
      <VideoView
        player={player}
        contentFit="cover"
        fullscreenOptions={{ enable: true }}
        allowsPictureInPicture
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}
