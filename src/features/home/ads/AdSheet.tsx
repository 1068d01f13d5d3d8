import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Text, useWindowDimensions, View } from 'react-native';

import { decodeTwice } from '@/components/media/decodeHtml';
import { Html } from '@/components/media/Html';
import { usePictureRatios } from '@/components/media/usePictureRatios';
import {
  PortalActionsheet,
  type PortalActionsheetRef,
} from '@/components/sheets/PortalActionsheet';
import { Button, ButtonText } from '@/components/ui/Button';
import type { PopupAd } from '@/core/api/contentApi';

/** A higher picture would leave no room for the text. */
const LEAST_RATIO = 15 / 8;

interface AdSheetProps {
  ad: PopupAd;
  /** Called once it has left the screen. */
  onClose: () => void;
  onOpenDetails: () => void;
}

/** An ad with something to read. */
export function AdSheet({ ad, onClose, onOpenDetails }: AdSheetProps) {
  const { t } = useTranslation('platformActivity');
  const { height } = useWindowDimensions();
  const sheet = useRef<PortalActionsheetRef>(null);
  useEffect(() => sheet.current?.open(), []);
  const ratio = usePictureRatios([ad.pic])(ad.pic);
  return (
    <PortalActionsheet
      ref={sheet}
      label={ad.name}
      useBorder={false}
      maxDynamicContentSize={height * 0.85}
      onClose={onClose}
      footerComponent={
        ad.open_url ? (
          <View className="p-3">
            <Button onPress={onOpenDetails}>
              <ButtonText>{t('viewDetails')}</ButtonText>
            </Button>
          </View>
        ) : undefined
      }
    >
      {ratio !== null && (
        <Image
          source={{ uri: ad.pic }}
          resizeMode="cover"
          className="mt-3 w-full"
          style={{ aspectRatio: Math.max(ratio ?? 0, LEAST_RATIO) }}
        />
      )}
      <View className="gap-2 p-4">
        <Text role="heading" className="text-lg font-bold text-text-900">
          {ad.name}
        </Text>
        <Html html={decodeTwice(ad.content ?? '')} />
      </View>
    </PortalActionsheet>
  );
}
