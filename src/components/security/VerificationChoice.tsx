/*
 * Lists the ways to verify as rows, and passes a press on to the verification store. It keeps no
 * record of what was chosen: the store changes its state, and the owner of this list decides from
 * that what to show next. The row for codes is there whatever the offers are, so the list is never
 * empty.
 */
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { ListItem } from '@/components/lists/ListItem';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import type { IconName } from '@/components/theme/Icon';
import { Divider } from '@/components/ui/Divider';
import { useThrottle } from '@/core/hooks/useThrottle';
import type { Factors } from '@/core/security/policy';
import type { Verification } from '@/store/security/verification';

interface VerificationChoiceProps {
  verification: Verification;
  /**
   * Undefined while the factors are not known. Both quicker ways are then left out, just as if
   * neither were offered.
   */
  offers: Factors['offers'] | undefined;
}

/** Offers what is quicker than codes, and codes. */
export function VerificationChoice({ verification, offers }: VerificationChoiceProps) {
  const { t } = useTranslation('securityCenter');
  // All three handlers go through useThrottle, since a quick second tap would otherwise start the
  // same step twice. The hooks run even for rows that are not drawn, because React needs the same
  // hooks at each render. The store's functions are passed without their object here too.
  const startPasskey = useThrottle(verification.startPasskeyVerification);
  const askMainDevice = useThrottle(verification.startMainDeviceApproval);
  const askForCodes = useThrottle(verification.switchToOtherMethods);
  return (
    <SheetScrollView contentContainerClassName="gap-3 py-4">
      {offers?.passkey && (
        <Way
          icon="key-user"
          title={t('securityVerification.mainDeviceAuth.biometricTitle')}
          description={t('securityVerification.mainDeviceAuth.biometricDesc')}
          onPress={startPasskey}
        />
      )}
      {offers?.mainDevice && (
        <Way
          icon="phone"
          title={t('securityVerification.mainDeviceAuth.mainDeviceTitle')}
          description={t('securityVerification.mainDeviceAuth.mainDeviceDesc')}
          onPress={askMainDevice}
        />
      )}
      <View className="flex-row items-center gap-3 py-2">
        <Divider className="w-auto flex-1" />
        <Text className="text-xs text-text-500">
          {t('securityVerification.mainDeviceAuth.otherMethodsLabel')}
        </Text>
        <Divider className="w-auto flex-1" />
      </View>
      <Way
        icon="mail"
        title={t('securityVerification.mainDeviceAuth.otherMethodsTitle')}
        description={t('securityVerification.mainDeviceAuth.otherMethodsDesc')}
        onPress={askForCodes}
      />
    </SheetScrollView>
  );
}

interface WayProps {
  icon: IconName;
  title: string;
  description: string;
  onPress: () => void;
}

/**
 * One row in a card of its own, which is why the list item's border is off.
 */
const Way = ({ icon, title, description, onPress }: WayProps) => (
  <View className="rounded-lg bg-background-50">
    <ListItem
      leftIcon={icon}
      leftText={title}
      leftSubText={description}
      showBorder={false}
      onPress={onPress}
    />
  </View>
);
