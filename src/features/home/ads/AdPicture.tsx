import { Image } from 'expo-image';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { Icon } from '@/components/theme/Icon';
import { AlertDialog, AlertDialogBackdrop } from '@/components/ui/AlertDialog';
import type { PopupAd } from '@/core/api/contentApi';

interface AdPictureProps {
  ad: PopupAd;
  isOpen: boolean;
  onClose: () => void;
  /** Called for the back key and for a press beside the picture. */
  onDismiss: () => void;
  onOpenDetails: () => void;
}

/** An ad that is a picture alone. */
export function AdPicture({ ad, isOpen, onClose, onDismiss, onOpenDetails }: AdPictureProps) {
  const { t } = useTranslation();
  const window = useSafeAreaFrame();
  const [ratio, setRatio] = useState(1);
  // The way out stays on the screen, however high the picture is.
  const width = Math.min(window.width * 0.8, 510, window.height * 0.75 * ratio);
  return (
    <AlertDialog isOpen={isOpen} label={ad.name || t('noticeTitle')} onClose={onDismiss}>
      <AlertDialogBackdrop onPress={onDismiss} />
      <View className="items-center gap-[18px]">
        <Pressable
          role="link"
          aria-label={ad.name}
          disabled={!ad.open_url}
          onPress={onOpenDetails}
          className="overflow-hidden rounded-xl bg-background-100 active:opacity-90"
        >
          <Image
            source={ad.pic}
            // Nobody wants to look at an empty frame.
            onError={onClose}
            onLoad={({ source }) => setRatio(source.width / source.height || 1)}
            style={{ width, aspectRatio: ratio }}
          />
        </Pressable>
        <Pressable role="button" aria-label={t('close')} hitSlop={12} onPress={onClose}>
          <Icon name="close-all" size={24} className="text-white" />
        </Pressable>
      </View>
    </AlertDialog>
  );
}
