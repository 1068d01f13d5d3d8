import { Image, View } from 'react-native';

import { cn } from '@/components/ui/cn';

import { PromoVideo } from './PromoVideo';
import { isImageMediaUrl } from './variants';

interface MaterialPreviewProps {
  url: string;
  isVideo: boolean;
  /** In points. */
  height: number;
  onError?: () => void;
  className?: string;
}

/** A material as visitors of the partner's page see it. */
export const MaterialPreview = ({
  url,
  isVideo,
  height,
  onError,
  className,
}: MaterialPreviewProps) => (
  <View className={cn('overflow-hidden bg-background-100', className)} style={{ height }}>
    {url && isVideo && !isImageMediaUrl(url) ? (
      <PromoVideo url={url} className="size-full" />
    ) : (
      !!url && (
        <Image source={{ uri: url }} resizeMode="contain" onError={onError} className="size-full" />
      )
    )}
  </View>
);
