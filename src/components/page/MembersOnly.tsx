import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Button, ButtonText } from '@/components/ui/Button';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { Page } from './Page';

/** Asks visitors to sign in, on a page whose route is open to them although all it shows is a member's. */
export function MembersOnly({ title, children }: { title: string; children: ReactNode }) {
  const { t } = useTranslation(['mine', 'login']);
  const { goToLogin } = useAppNavigation();
  if (useAppSelector(selectIsLoggedIn)) return children;
  return (
    <Page title={title} isScrollView={false}>
      <View className="flex-1 items-center justify-center gap-4 pb-20">
        <Text className="text-center text-sm text-text-900">{t('pleaseLogin')}</Text>
        <Button className="min-w-28" onPress={goToLogin}>
          <ButtonText>{t('login:buttons.login')}</ButtonText>
        </Button>
      </View>
    </Page>
  );
}
