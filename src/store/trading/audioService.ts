import type { SoundPlayer } from '@/platform/sounds';

let successPlayer: SoundPlayer | undefined;
let failedPlayer: SoundPlayer | undefined;

/** Plays from the beginning, even if the sound is still playing. A sound is never worth an error. */
async function replay(player: SoundPlayer | undefined): Promise<void> {
  try {
    player?.pause();
    await player?.seekTo(0);
    await player?.play();
  } catch {}
}

/** The sounds of trade results. The first player of each kind stays. */
export const audioService = {
  initializeSuccessPlayer(player: SoundPlayer): void {
    successPlayer ??= player;
  },
  initializeFailedPlayer(player: SoundPlayer): void {
    failedPlayer ??= player;
  },
  isSuccessReady: (): boolean => Boolean(successPlayer),
  isFailedReady: (): boolean => Boolean(failedPlayer),
  playOrderSuccessSound: (): Promise<void> => replay(successPlayer),
  playOrderFailedSound: (): Promise<void> => replay(failedPlayer),
};
