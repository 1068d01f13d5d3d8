import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { Platform } from 'react-native';

import type { SoundPlayer } from './sounds.types';
import { videosOnScreen } from './videosOnScreen';

export type { SoundPlayer };

/** Each sound would otherwise stop the music that the member listens to, or ring on a muted iPhone. */
const keepBackground = () =>
  setAudioModeAsync({ interruptionMode: 'mixWithOthers' }).catch(() => {});

const isVideoPlaying = () => [...videosOnScreen].some(({ playing }) => playing);

/** `source` is an imported sound file. */
export function createSoundPlayer(source: number): SoundPlayer {
  void keepBackground();
  // The end of the sound would otherwise end that of a video, too.
  const player = createAudioPlayer(source, { keepAudioSessionActive: true });
  return {
    async play() {
      // On iPhones each video changes this for the whole app, and needs it so while it plays.
      if (Platform.OS === 'ios' && !isVideoPlaying()) await keepBackground();
      player.play();
    },
    pause: () => player.pause(),
    seekTo: (position) => player.seekTo(position),
  };
}
