import { createAudioPlayer } from 'expo-audio';

import type { SoundPlayer } from './sounds.types';

export type { SoundPlayer };

/** `source` is an imported sound file. */
export const createSoundPlayer = (source: number): SoundPlayer => createAudioPlayer(source);
