import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { Video } from '@/platform/Video';
import type { VideoProps } from '@/platform/Video.types';

/** A video that says so when it can't be played. */
export function VideoPlayer({ onFail, ...video }: VideoProps) {
  const { t } = useTranslation();
  const [failedUrl, setFailedUrl] = useState<string>();
  if (failedUrl !== video.url) {
    return (
      <Video
        {...video}
        onFail={() => {
          setFailedUrl(video.url);
          onFail?.();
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
