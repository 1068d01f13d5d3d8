import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import darkPicture from '@/assets/images/identity/verification-dark.png';
import picture from '@/assets/images/identity/verification.png';
import { Card } from '@/components/widgets/Card';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { ThemeImage } from '@/components/widgets/ThemeImage';

interface VerificationPanelProps {
  isRepeated: boolean;
  isOpening: boolean;
  onPress: () => void;
}

/** The way to the outside service that verifies the member. */
export function VerificationPanel({ isRepeated, isOpening, onPress }: VerificationPanelProps) {
  const { t } = useTranslation('kyc');
  return (
    <Card size="lg" className="items-center gap-4">
      <ThemeImage lightImage={picture} darkImage={darkPicture} />
      <Text className="text-center text-base font-semibold text-text-950">
        {t('archive.thirdPartyAuth')}
      </Text>
      <DebounceButton
        text={t(isRepeated ? 'archive.verifyAgain' : 'archive.startThirdPartyVerify')}
        loading={isOpening}
        onPress={onPress}
      />
    </Card>
  );
}
