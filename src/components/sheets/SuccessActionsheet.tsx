import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Text, View } from 'react-native';

import success from '@/assets/images/base/success.png';
import { Button, ButtonText } from '@/components/ui/Button';

import { CustomActionsheet } from './CustomActionsheet';

export interface SuccessActionsheetRef {
  open: () => void;
  close: () => void;
}

interface SuccessActionsheetProps {
  ref?: Ref<SuccessActionsheetRef>;
  title?: string;
  children?: ReactNode;
}

/** Tells that something went well, with one button that closes it. */
export function SuccessActionsheet({ ref, title, children }: SuccessActionsheetProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  useImperativeHandle(ref, () => ({ open: () => setIsOpen(true), close }), []);

  return (
    <CustomActionsheet isOpen={isOpen} onClose={close} showDragIndicator={false}>
      <View className="items-center gap-4 pt-8 pb-5">
        <Image source={success} className="size-20" />
        <Text className="text-center text-xl text-text-900">{title}</Text>
        {children}
        <Button className="w-full" onPress={close}>
          <ButtonText>{t('confirm')}</ButtonText>
        </Button>
      </View>
    </CustomActionsheet>
  );
}
