import { useTranslation } from 'react-i18next';
import { Image, Text } from 'react-native';

import cup from '@/assets/images/assets/overtips.png';
import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import {
  AlertDialog,
  AlertDialogBackdrop,
  AlertDialogBody,
  AlertDialogContent,
} from '@/components/ui/AlertDialog';
import { Button, ButtonText } from '@/components/ui/Button';

import { GUIDE_PAGE, useGuide } from './useGuide';

/** The end of the guide. */
export function OverAlertDialog() {
  const { t } = useTranslation('home', { keyPrefix: 'overAlertDialog' });
  const { page, close } = useGuide('home');
  const isInFront = useScreenFocus();
  return (
    <AlertDialog isOpen={isInFront && page === GUIDE_PAGE.END} label={t('title')} onClose={close}>
      <AlertDialogBackdrop />
      <AlertDialogContent className="w-4/5 items-center gap-3 pt-0">
        <Image source={cup} className="-mt-14" />
        <AlertDialogBody>
          <Text role="heading" className="text-center text-lg font-semibold text-warning-500">
            {t('title')}
          </Text>
          <Text className="mt-2 text-center text-sm text-text-700">{t('content')}</Text>
        </AlertDialogBody>
        <Button className="w-full" onPress={close}>
          <ButtonText>{t('startTrading')}</ButtonText>
        </Button>
      </AlertDialogContent>
    </AlertDialog>
  );
}
