import { Asset } from 'expo-asset';

import type { SoundPlayer } from './sounds.types';

export type { SoundPlayer };

/**
 * Browsers stay silent until the user has touched the page, so each play also leaves a mark
 * "sound:" and the file's name in the page's performance timeline.
 */
export function createSoundPlayer(source: number): SoundPlayer {
  const { uri } = Asset.fromModule(source);
  const [name] = uri.slice(uri.lastIndexOf('/') + 1).split('.');
  const audio = new Audio(uri);
  return {
    play() {
      performance.mark(`sound:${name}`);
      audio.play().catch(() => {});
    },
    pause: () => audio.pause(),
    seekTo(position) {
      audio.currentTime = position;
    },
  };
}
