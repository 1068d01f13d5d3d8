import { useTranslation } from 'react-i18next';
import { Image, Text, View } from 'react-native';

import warning from '@/assets/images/base/warning.png';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Button, ButtonText } from '@/components/ui/Button';
import type { VerificationState } from '@/store/security/verificationState';

interface NoBindNoticeProps {
  notice: VerificationState['notice'];
  onClose: () => void;
}

/** Tells somebody who signs in what they should have bound before. */
export function NoBindNotice({ notice, onClose }: NoBindNoticeProps) {
  const { t } = useTranslation('securityCenter');
  const kind = notice?.kind ?? 'any';
  const content = notice?.isNewDevice ? 'newDeviceContent' : 'content';
  const title = t(`securityVerification.noBindModal.${kind}.title`);
  return (
    <CustomActionsheet
      isOpen={notice !== undefined}
      onClose={onClose}
      title={title}
      showHeader={false}
      useKeyboardAvoidingView={false}
    >
      <View className="items-center gap-4 pt-8 pb-3">
        <Image source={warning} className="size-20" />
        <Text role="heading" className="text-center text-lg font-semibold text-text-900">
          {title}
        </Text>
        <Text className="self-stretch text-start text-sm leading-5 text-text-700">
          {t(`securityVerification.noBindModal.${kind}.${content}`)}
        </Text>
        <Button className="mt-2 w-full" onPress={onClose}>
          <ButtonText>{t('securityVerification.noBindModal.known')}</ButtonText>
        </Button>
      </View>
    </CustomActionsheet>
  );
}
