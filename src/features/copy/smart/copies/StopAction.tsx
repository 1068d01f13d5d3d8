import { useTranslation } from 'react-i18next';
import { Pressable } from 'react-native';

import stopDark from '@/assets/images/copy/stop-dark.png';
import stop from '@/assets/images/copy/stop.png';
import { ThemeImage } from '@/components/widgets/ThemeImage';

interface StopActionProps {
  /** The picture of the signal is dark in both modes. */
  isOnPicture?: boolean;
  onPress: () => void;
}

/** Ends a copy, from the title bar. */
export function StopAction({ isOnPicture = false, onPress }: StopActionProps) {
  const { t } = useTranslation('qelMyCopy');
  return (
    <Pressable
      role="button"
      aria-label={t('stopCopy')}
      onPress={onPress}
      className="size-11 items-end justify-center active:opacity-60"
    >
      <ThemeImage lightImage={isOnPicture ? stopDark : stop} darkImage={stopDark} />
    </Pressable>
  );
}
