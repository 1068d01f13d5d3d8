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
  onPlayingChange?: (isPlaying: boolean) => void;
  /** The video can't be played, from its start or from here on. */
  onFail?: () => void;
  className?: string;
}
