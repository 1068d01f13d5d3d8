import { useTranslation } from 'react-i18next';
import { Image, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import logoDark from '@/assets/images/tabBar/logo-dark.png';
import logoLight from '@/assets/images/tabBar/logo-light.png';
import { useColorMode } from '@/components/theme/ColorMode';
import { Button, ButtonText } from '@/components/ui/Button';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/store/hooks';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

function Account() {
  const { t } = useTranslation('accountManage');
  const account = useAppSelector(selectDefaultAccount);
  // Nobody knows yet whether there is one.
  if (!account) return null;
  if (!Number(account.loginid))
    return <Text className="text-xs text-text-500">{t('noAccount')}</Text>;
  return (
    <View className="shrink items-end">
      <Text numberOfLines={1} className="text-sm font-semibold text-text-950">
        {account.account_name}
      </Text>
      <Text className="text-xs text-text-500">
        {`${Number(account.real) === 1 ? 'Live' : 'Demo'} | ${account.loginid}`}
      </Text>
    </View>
  );
}

/** Whose prices are shown: the current trading account, or the way to sign in. */
export function HomeHeader() {
  const { t } = useTranslation('login');
  const { goToLogin } = useAppNavigation();
  const { top } = useSafeAreaInsets();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const isDark = useColorMode().colorMode === 'dark';
  return (
    <View className="bg-background-0" style={{ paddingTop: top }}>
      <View className="h-11 flex-row items-center justify-between gap-4 px-3">
        <Image source={isDark ? logoDark : logoLight} style={{ width: 62, height: 18 }} />
        {isLoggedIn ? (
          <Account />
        ) : (
          <Button className="h-8 px-4" hitSlop={6} onPress={goToLogin}>
            <ButtonText className="text-xs">{t('buttons.login')}</ButtonText>
          </Button>
        )}
      </View>
    </View>
  );
}
