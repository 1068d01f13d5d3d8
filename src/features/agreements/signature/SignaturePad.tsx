import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HiddenSystemBars } from '@/components/page/HiddenSystemBars';
import { Icon } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';
import { Overlay } from '@/components/ui/Overlay';
import { lockLandscape, unlockOrientation } from '@/platform/orientation';
import { WebView } from '@/platform/WebView';

import { useSignaturePad, type SignaturePadOptions } from './useSignaturePad';

/** The whole screen, sideways, to sign on. */
export function SignaturePad(options: SignaturePadOptions) {
  const { t } = useTranslation(['contractAgreement', 'common']);
  const { page, clear, close } = useSignaturePad(options);
  const { top, bottom, left, right } = useSafeAreaInsets();
  useEffect(() => {
    lockLandscape();
    return unlockOrientation;
  }, []);

  return (
    <Overlay isOpen label={t('signature.title')} onRequestClose={close}>
      <HiddenSystemBars />
      <View
        className="flex-1 bg-background-0"
        style={{ paddingTop: top, paddingBottom: bottom, paddingLeft: left, paddingRight: right }}
      >
        <View className="flex-1 gap-3 p-3">
          <View className="flex-row items-start gap-3">
            <View className="flex-1 gap-1">
              <Text role="heading" className="text-base font-semibold text-text-900">
                {t('signature.title')}
              </Text>
              <Text className="text-xs text-warning-500">
                {t('signature.instruction', { name: options.realname })}
              </Text>
            </View>
            <Pressable
              role="button"
              aria-label={t('common:close')}
              onPress={close}
              hitSlop={10}
              className="size-6 active:opacity-60"
            >
              <Icon name="exit-full-screen" size={24} className="text-text-900" />
            </Pressable>
          </View>
          <View className="flex-1 overflow-hidden rounded-xl bg-background-50">
            <WebView
              {...page}
              page="signature"
              label={t('signature.title')}
              scrollEnabled={false}
            />
          </View>
          <View className="flex-row flex-wrap justify-end gap-3">
            <Button variant="outline" onPress={clear} className="max-w-full px-3">
              <ButtonText>{t('signature.clear')}</ButtonText>
            </Button>
            <Button onPress={close} className="max-w-full px-3">
              <ButtonText>{t('signature.confirm')}</ButtonText>
            </Button>
          </View>
        </View>
      </View>
    </Overlay>
  );
}
