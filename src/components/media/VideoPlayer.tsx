import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { Video } from '@/platform/Video';
import type { VideoProps } from '@/platform/Video.types';

/** A video that says so when it can't be played, and goes on from there at the next attempt. */
export function VideoPlayer({ onFail, ...video }: VideoProps) {
  const { t } = useTranslation();
  const [failedUrl, setFailedUrl] = useState<string>();
  const [place, setPlace] = useState<{ url: string; seconds: number }>();
  if (failedUrl !== video.url) {
    return (
      <Video
        {...video}
        startsAt={place?.url === video.url ? place.seconds : video.startsAt}
        onFail={(seconds) => {
          setFailedUrl(video.url);
          // An attempt that has not begun loses no place.
          if (seconds > 0) setPlace({ url: video.url, seconds });
          onFail?.(seconds);
        }}
      />
    );
  }
  return (
    <View className={video.className}>
      <LoadFailedView text={t('videoFailed')} onRetry={() => setFailedUrl(undefined)} />
    </View>
  );
}
