/** A player of one short sound file. */
export interface SoundPlayer {
  play(): unknown;
  pause(): void;
  /** Seconds from the beginning. */
  seekTo(position: number): unknown;
}
