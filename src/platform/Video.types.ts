import type { Ref } from 'react';

export interface VideoHandle {
  pause: () => void;
}

export interface VideoProps {
  ref?: Ref<VideoHandle>;
  url: string;
  /** What screen readers call it in a browser. */
  label: string;
  /** Plays as soon as it can. A browser may wait for the member's press. */
  startsByItself?: boolean;
  /** Where it begins, in seconds. */
  startsAt?: number;
  onPlayingChange?: (isPlaying: boolean) => void;
  /** The video can't be played from here on, in seconds: 0 also for one that has not begun. */
  onFail?: (seconds: number) => void;
  className?: string;
}
