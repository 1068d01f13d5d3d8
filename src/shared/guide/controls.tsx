import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import depositDark from '@/assets/images/home/deposit-dark.png';
import deposit from '@/assets/images/home/deposit.png';
import { ListItem } from '@/components/lists/ListItem';
import { Button, ButtonText } from '@/components/ui/Button';
import { IconButton } from '@/components/widgets/IconButton';

// What the guide points at, as it looks on its screen.

export function ContinueButton() {
  const { t } = useTranslation();
  return (
    <View className="self-end rounded-full bg-primary-950 px-5 py-2.5">
      <Text className="text-sm text-text-0">{t('continue')}</Text>
    </View>
  );
}

export function FundPasswordRow() {
  const { t } = useTranslation('home', { keyPrefix: 'securityCenterDialog' });
  return (
    <View className="rounded-lg bg-background-0 dark:bg-background-50">
      <ListItem
        leftText={t('fundPasswordLabel')}
        rightText={t('setLabel')}
        rightTextClassName="text-info-500"
        showBorder={false}
      />
    </View>
  );
}

export function AccountButtons() {
  const { t } = useTranslation('home', { keyPrefix: 'accountGuideDialog' });
  return (
    <View className="flex-row gap-3">
      <Button className="flex-1 bg-background-100 px-2">
        <ButtonText numberOfLines={2} className="text-center text-xs text-text-900">
          {t('bindExternal')}
        </ButtonText>
      </Button>
      <Button className="flex-1 px-2">
        <ButtonText numberOfLines={2} className="text-center text-xs">
          {t('createAccount')}
        </ButtonText>
      </Button>
    </View>
  );
}

/** How far the tile reaches beyond the button that it is laid over. */
export const DEPOSIT_TILE_EDGE = 6;

export function DepositTile() {
  const { t } = useTranslation('home');
  return (
    <View
      className="rounded-lg bg-background-0 dark:bg-background-50"
      style={{ padding: DEPOSIT_TILE_EDGE }}
    >
      <IconButton
        label={t('deposit')}
        icon={[deposit, depositDark]}
        savesHeight
        onPress={() => {}}
      />
    </View>
  );
}
