import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import refused from '@/assets/images/base/error.png';
import { Button, ButtonText } from '@/components/ui/Button';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { useThrottle } from '@/core/hooks/useThrottle';
import type { Verification } from '@/store/security/verification';

import { SimpleActionsheet } from './SimpleActionsheet';

interface RefusalSheetProps {
  verification: Verification;
  isOpen: boolean;
}

/** The main device did not agree. */
export function RefusalSheet({ verification, isOpen }: RefusalSheetProps) {
  const { t } = useTranslation('securityCenter');
  const retry = useThrottle(verification.showChoice);
  const askForCodes = useThrottle(verification.switchToOtherMethods);
  return (
    <SimpleActionsheet
      isOpen={isOpen}
      onClose={verification.close}
      hasBackArrow
      picture={refused}
      title={t('securityVerification.mainDeviceAuth.errorTitle')}
      footerComponent={
        <>
          <DebounceButton
            text={t('securityVerification.mainDeviceAuth.retryButton')}
            debounceDelay={500}
            onPress={retry}
          />
          <Button variant="link" onPress={() => askForCodes()}>
            <ButtonText>{t('securityVerification.mainDeviceAuth.otherMethodsTitle')}</ButtonText>
          </Button>
        </>
      }
    >
      <Text className="text-center text-sm text-text-700">
        {t('securityVerification.mainDeviceAuth.errorMessage')}
      </Text>
    </SimpleActionsheet>
  );
}
