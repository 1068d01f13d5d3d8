import { useTranslation } from 'react-i18next';
import { Image, Pressable } from 'react-native';

import { useLoaded } from '@/components/lists/useLoaded';
import { Carousel } from '@/components/media/Carousel';
import { usePictureRatios } from '@/components/media/usePictureRatios';
import { useScreenWidth } from '@/components/page/ScreenRoom';
import { getBannerListApi, type HomeBanner } from '@/core/api/contentApi';
import { openOutside } from '@/platform/links';

import { CARD_MARGIN, TURNS_AFTER } from './cardLook';

/** A higher picture loses its upper and its lower edge: the quotes below are what one comes for. */
const LEAST_RATIO = 3;

interface BannerProps {
  banner: HomeBanner;
  index: number;
  height: number;
}

function Banner({ banner: { pic, open_url }, index, height }: BannerProps) {
  const { t } = useTranslation('home');
  return (
    <Pressable
      role="link"
      aria-label={`${t('announcement')} ${index + 1}`}
      disabled={!open_url}
      onPress={() => void openOutside(open_url ?? '').catch(() => {})}
      className="my-auto active:opacity-80"
      style={{ height }}
    >
      <Image source={{ uri: pic }} resizeMode="cover" className="flex-1 rounded-lg" />
    </Pressable>
  );
}

/**
 * What marketing has to say, each banner in its own height. Takes no room until its pictures are
 * there; another number of `reloads` asks anew.
 */
export function BannerCarousel({ reloads }: { reloads: number }) {
  const width = useScreenWidth();
  const { data, status } = useLoaded(['home', reloads], ([location]) =>
    getBannerListApi({ location }),
  );
  const loaded = (status === 'idle' && data) || [];
  const ratioOf = usePictureRatios(
    loaded.map(({ pic }) => pic),
    reloads,
  );
  const place = width - 2 * CARD_MARGIN;
  const banners = loaded.flatMap((banner, index) => {
    const ratio = ratioOf(banner.pic);
    return ratio ? [{ banner, index, height: place / Math.max(ratio, LEAST_RATIO) }] : [];
  });
  return (
    <Carousel
      items={banners}
      keyOf={({ index }) => index}
      renderItem={(entry) => <Banner {...entry} />}
      width={place}
      height={Math.max(...banners.map(({ height }) => height))}
      turnsAfter={TURNS_AFTER}
      alwaysHasDots
    />
  );
}
