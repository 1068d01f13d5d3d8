import { useTranslation } from 'react-i18next';
import { Image, Pressable, useWindowDimensions } from 'react-native';

import { useLoaded } from '@/components/lists/useLoaded';
import { Carousel } from '@/components/media/Carousel';
import { getBannerListApi, type HomeBanner } from '@/core/api/contentApi';
import { openOutside } from '@/platform/links';

import { CARD_MARGIN, TURNS_AFTER } from './cardLook';

function Banner({ banner: { pic, open_url }, index }: { banner: HomeBanner; index: number }) {
  const { t } = useTranslation('home');
  return (
    <Pressable
      role="link"
      aria-label={`${t('announcement')} ${index + 1}`}
      disabled={!open_url}
      onPress={() => void openOutside(open_url ?? '').catch(() => {})}
      className="flex-1 active:opacity-80"
    >
      <Image
        source={{ uri: pic }}
        resizeMode="cover"
        className="flex-1 rounded-lg bg-background-100"
      />
    </Pressable>
  );
}

/** What marketing has to say. Takes no room until it is there; another number of `reloads` asks anew. */
export function BannerCarousel({ reloads }: { reloads: number }) {
  const { width } = useWindowDimensions();
  const { data, status } = useLoaded(['home', reloads], ([location]) =>
    getBannerListApi({ location }),
  );
  const banners = status === 'idle' && Array.isArray(data) ? data : [];
  return (
    <Carousel
      items={banners.map((banner, index) => ({ banner, index }))}
      keyOf={({ index }) => index}
      renderItem={(entry) => <Banner {...entry} />}
      width={width - 2 * CARD_MARGIN}
      height={72}
      turnsAfter={TURNS_AFTER}
      alwaysHasDots
    />
  );
}
