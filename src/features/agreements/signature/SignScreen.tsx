import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Pressable, Text, useWindowDimensions, View } from 'react-native';

import { Button, ButtonText } from '@/components/ui/Button';
import { forceUpdateUserInfo } from '@/store/session';

import { AdaptiveFontSize } from './AdaptiveFontSize';
import { SignaturePad } from './SignaturePad';

interface SignScreenProps {
  realname: string;
  /** A picture as a data address; empty until the member has signed. */
  signatureData: string;
  setSignatureData: (picture: string) => void;
}

/** The member's signature, and the way to the pad on which it is drawn. */
export function SignScreen({ realname, signatureData, setSignatureData }: SignScreenProps) {
  const { t } = useTranslation('contractAgreement', { keyPrefix: 'signature' });
  const [isPadOpen, setPadOpen] = useState(false);
  const [waterFontSize, setWaterFontSize] = useState(120);

  // The name may have been verified since the member's record was last loaded.
  useEffect(() => void forceUpdateUserInfo(), []);

  const { width, height } = useWindowDimensions();
  const [uprightRatio, setUprightRatio] = useState<number>();
  if (uprightRatio === undefined && height > width) setUprightRatio(width / height);

  function openPad(): void {
    setSignatureData('');
    setPadOpen(true);
  }

  return (
    <View className="gap-2">
      <View className="flex-row items-center justify-between gap-3">
        <Text className="shrink text-sm font-semibold text-text-900">{t('title')}</Text>
        <Button variant="link" onPress={openPad} className="h-8">
          <ButtonText>{t(signatureData ? 'resign' : 'signNow')}</ButtonText>
        </Button>
      </View>
      <View className="h-[152px] overflow-hidden rounded-lg bg-background-50">
        {signatureData ? (
          <Image
            source={{ uri: signatureData }}
            accessible
            role="img"
            aria-label={t('title')}
            resizeMode="contain"
            className="size-full"
          />
        ) : (
          <Pressable
            // Screen readers find the button above.
            aria-hidden
            accessible={false}
            tabIndex={-1}
            onPress={openPad}
            className="flex-1 justify-center px-3 active:opacity-60"
          >
            <AdaptiveFontSize
              text={realname}
              textName="font-medium text-text-400"
              aspectRatio={uprightRatio ?? 1}
              setWaterFontSize={setWaterFontSize}
            />
          </Pressable>
        )}
      </View>
      {isPadOpen && (
        <SignaturePad
          realname={realname}
          fontSize={waterFontSize}
          onDraw={setSignatureData}
          onClose={() => setPadOpen(false)}
        />
      )}
    </View>
  );
}
