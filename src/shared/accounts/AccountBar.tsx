import { useTranslation } from 'react-i18next';
import { Image, Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import logoDark from '@/assets/images/tabBar/logo-dark.png';
import logoLight from '@/assets/images/tabBar/logo-light.png';
import { useColorMode } from '@/components/theme/ColorMode';
import { Icon, type IconName } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { CurrentAccount } from './CurrentAccount';

interface BarButtonProps {
  glyph: IconName;
  label: string;
  onPress: () => void;
}

const BarButton = ({ glyph, label, onPress }: BarButtonProps) => (
  <Pressable
    role="button"
    aria-label={label}
    hitSlop={10}
    onPress={onPress}
    className="active:opacity-60"
  >
    <Icon name={glyph} className="text-text-950" />
  </Pressable>
);

interface AccountBarProps {
  /** Reloads the screen below once another account has become the current one. */
  initData?: () => unknown;
  /** Opens the search for symbols; without it there is no such button. */
  onSearch?: () => void;
}

/** The top of each main tab: the current trading account with the way to all others, or to sign in. */
export function AccountBar({ initData, onSearch }: AccountBarProps) {
  const { t } = useTranslation(['login', 'common', 'customerService']);
  const { goToLogin, navigate } = useAppNavigation();
  const { top } = useSafeAreaInsets();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const isDark = useColorMode().colorMode === 'dark';
  return (
    <View className="bg-background-0" style={{ paddingTop: top }}>
      <View className="min-h-11 flex-row items-center gap-4 px-3">
        <Image source={isDark ? logoDark : logoLight} style={{ width: 62, height: 18 }} />
        <View className="flex-1 flex-row">
          {isLoggedIn ? (
            <CurrentAccount initData={initData} />
          ) : (
            <Button className="h-8 px-4" hitSlop={6} onPress={goToLogin}>
              <ButtonText className="text-xs">{t('buttons.login')}</ButtonText>
            </Button>
          )}
        </View>
        {onSearch && (
          <BarButton glyph="search-line" label={t('common:search')} onPress={onSearch} />
        )}
        <BarButton
          glyph="notification-line"
          label={t('common:noticeTitle')}
          onPress={() => navigate('notice')}
        />
        <BarButton
          glyph="customer-service-line"
          label={t('customerService:title')}
          onPress={() => navigate('customerService')}
        />
      </View>
    </View>
  );
}
