import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';

import type { SoundPlayer } from './sounds.types';

export type { SoundPlayer };

/** `source` is an imported sound file. */
export function createSoundPlayer(source: number): SoundPlayer {
  // Each sound would otherwise stop the music that the member listens to.
  void setAudioModeAsync({ interruptionMode: 'mixWithOthers' }).catch(() => {});
  return createAudioPlayer(source);
}
