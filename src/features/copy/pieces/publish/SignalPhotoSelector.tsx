import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';

import { PictureGrid } from '@/components/forms/PictureGrid';
import { RetryButton } from '@/components/forms/RetryButton';
import { useLoaded } from '@/components/lists/useLoaded';
import { Spinner } from '@/components/ui/Spinner';
import type { List } from '@/core/api/shapes';
import { getSignalPictures, type ProfilePicture } from '@/core/api/signalProfileApi';

interface SignalPhotoSelectorProps {
  /** The address of the chosen picture. */
  value: string;
  onChange: (address: string) => void;
  load?: () => Promise<{ data: List<ProfilePicture> | null }>;
}

/** Chooses the picture of a product. Until the publisher does, it is the first one. */
export function SignalPhotoSelector({
  value,
  onChange,
  load = getSignalPictures,
}: SignalPhotoSelectorProps) {
  const { data, status, reload } = useLoaded([], load);
  const addresses = data?.list.map(({ url }) => url) ?? [];
  const [first] = addresses;

  const start = useEffectEvent((address: string) => {
    if (!value) onChange(address);
  });
  useEffect(() => {
    if (first) start(first);
  }, [first]);

  return (
    <View className="min-h-28 justify-center rounded-lg bg-background-50 p-3">
      {status === 'loading' && <Spinner size={24} />}
      {status === 'failed' && <RetryButton onPress={reload} />}
      {status === 'idle' && (
        <PictureGrid addresses={addresses} chosen={value} onChoose={onChange} shape="square" />
      )}
    </View>
  );
}
