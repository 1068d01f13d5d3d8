import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { FlatList, Image, Pressable, Text, useWindowDimensions, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { Overlay } from '@/components/ui/Overlay';

interface PictureViewerProps {
  urls: readonly string[];
  /** The picture shown first; null keeps the viewer closed. */
  openAt: number | null;
  onClose: () => void;
}

/** Pictures over the whole screen, to leaf through. */
export function PictureViewer({ openAt, ...rest }: PictureViewerProps) {
  const { t } = useTranslation();
  return (
    <Overlay isOpen={openAt !== null} label={t('selectFromGallery')} onRequestClose={rest.onClose}>
      <Pictures openAt={openAt ?? 0} {...rest} />
    </Overlay>
  );
}

function Pictures({ urls, openAt, onClose }: PictureViewerProps & { openAt: number }) {
  const { t } = useTranslation();
  const { width, height } = useWindowDimensions();
  const [index, setIndex] = useState(openAt);
  return (
    <View className="flex-1 bg-black">
      <FlatList
        // A list that is already scrolled would show halves of two pictures after a turn.
        key={width}
        data={urls}
        keyExtractor={(_, position) => String(position)}
        renderItem={({ item }) => (
          <Pressable
            accessible={false}
            tabIndex={-1}
            onPress={onClose}
            className="justify-center"
            style={{ width, height }}
          >
            <Image
              source={{ uri: item }}
              resizeMode="contain"
              style={{ width, height: height * 0.8 }}
            />
          </Pressable>
        )}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        initialScrollIndex={index}
        getItemLayout={(_, position) => ({
          length: width,
          offset: width * position,
          index: position,
        })}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
          // While the phone turns, the list moves by itself, between pictures of the old width.
          if (Math.abs(layoutMeasurement.width - width) < 1) {
            setIndex(Math.round(contentOffset.x / width));
          }
        }}
        scrollEventThrottle={16}
      />
      {urls.length > 1 && (
        <View className="absolute top-[50px] self-center rounded-[15px] bg-black/50 px-3 py-1">
          <Text className="text-base font-medium text-white">{`${index + 1} / ${urls.length}`}</Text>
        </View>
      )}
      <Pressable
        role="button"
        aria-label={t('close')}
        hitSlop={4}
        onPress={onClose}
        className="absolute end-5 top-[46px] size-10 items-center justify-center rounded-full bg-black/50"
      >
        <Icon name="cha" className="text-white" />
      </Pressable>
    </View>
  );
}
