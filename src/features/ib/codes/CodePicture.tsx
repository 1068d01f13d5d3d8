import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { QrCode } from '@/components/media/QrCode';
import { usePictureSaving } from '@/shared/files/usePictureSaving';

const SIZE = 512;

/** Milliseconds after which iPhones, too, have drawn a new view. */
const DRAWING_MS = 200;

interface CodePictureProps {
  link: string;
  /** Called once the picture has been handed over, or could not be. */
  onDone: () => void;
}

/** Draws the code of a link where nobody sees it, and hands the picture over. */
export function CodePicture({ link, onDone }: CodePictureProps) {
  const { t } = useTranslation('ibCustomer');
  const { view, save } = usePictureSaving('invitation.png', t('inviteNew.saveFailed'));
  const start = useEffectEvent(() => void save().finally(onDone));
  useEffect(() => {
    const timer = setTimeout(start, DRAWING_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View aria-hidden pointerEvents="none" className="absolute -start-[2000px] top-0">
      <QrCode ref={view} text={link} label="" size={SIZE} />
    </View>
  );
}
