import { useTranslation } from 'react-i18next';
import { Image, Text, View, type ImageSourcePropType } from 'react-native';

import dial from '@/assets/images/securityCenter/authenticator-dial.png';
import shield from '@/assets/images/securityCenter/authenticator-shield.png';
import { Button, ButtonText } from '@/components/ui/Button';
import { Card, CardHeader } from '@/components/widgets/Card';
import { openOutside } from '@/platform/links';

const GOOGLE_PAGE = process.env.EXPO_PUBLIC_GOOGLE_AUTHENTICATOR_PAGE;
const MICROSOFT_PAGE = process.env.EXPO_PUBLIC_MICROSOFT_AUTHENTICATOR_PAGE;

/** Apps that make the codes, for members who have none yet. */
export function AuthenticatorApps() {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'authenticator' });
  return (
    <Card>
      <CardHeader title={t('downloadTitle')} showBorder={false} className="mb-0" />
      <View className="flex-row gap-3">
        <AppTile name={t('googleName')} icon={dial} page={GOOGLE_PAGE} />
        <AppTile name={t('microsoftName')} icon={shield} page={MICROSOFT_PAGE} />
      </View>
    </Card>
  );
}

interface AppTileProps {
  name: string;
  icon: ImageSourcePropType;
  /** Where the store has it. */
  page: string | undefined;
}

function AppTile({ name, icon, page }: AppTileProps) {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'authenticator' });
  return (
    <View className="flex-1 items-center rounded-lg bg-background-50 px-2 py-4">
      <Image aria-hidden source={icon} className="size-12" />
      <Text className="mt-2 mb-3 grow text-center text-sm text-text-900">{name}</Text>
      {!!page && (
        <Button
          variant="outline"
          aria-label={`${t('download')} ${name}`}
          className="h-9 self-stretch px-1"
          onPress={() => void openOutside(page).catch(() => {})}
        >
          <ButtonText>{t('download')}</ButtonText>
        </Button>
      )}
    </View>
  );
}
