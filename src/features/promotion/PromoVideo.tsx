import { useRef, type RefObject } from 'react';
import { useTranslation } from 'react-i18next';

import { VideoPlayer } from '@/components/media/VideoPlayer';
import type { VideoHandle } from '@/platform/Video';

let playing: RefObject<VideoHandle | null> | undefined;

interface PromoVideoProps {
  url: string;
  className?: string;
}

/** A video that stops the others when it starts. */
export function PromoVideo({ url, className }: PromoVideoProps) {
  const { t } = useTranslation('minePublicize');
  const video = useRef<VideoHandle>(null);

  function hearPlaying(isPlaying: boolean) {
    if (isPlaying) {
      if (playing !== video) playing?.current?.pause();
      playing = video;
    } else if (playing === video) {
      playing = undefined;
    }
  }

  return (
    <VideoPlayer
      ref={video}
      url={url}
      label={t('videos')}
      onPlayingChange={hearPlaying}
      className={className}
    />
  );
}
