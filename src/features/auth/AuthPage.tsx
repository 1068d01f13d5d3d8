import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LanguageSwitcher } from '@/components/forms/LanguageSwitcher';
import { KeyboardWrapper } from '@/components/page/KeyboardWrapper';
import { Page } from '@/components/page/Page';
import { Icon } from '@/components/theme/Icon';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { LanguageMark, Logo } from './marks';

interface AuthPageProps {
  title: string;
  onBackPress?: () => void;
  children: ReactNode;
}

/** The frame of every screen on which somebody becomes a member or signs in. */
export function AuthPage({ title, onBackPress, children }: AuthPageProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Page
      title={title}
      onBackPress={onBackPress}
      showRight
      rightSlot={<HeaderRight />}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
      className="bg-background-0"
    >
      <KeyboardWrapper>
        <View
          className="w-full max-w-[480px] self-center px-4 pt-5"
          style={{ paddingBottom: bottom + 40 }}
        >
          <View className="mb-6 self-center">
            <Logo />
          </View>
          {children}
        </View>
      </KeyboardWrapper>
    </Page>
  );
}

function HeaderRight() {
  const { t } = useTranslation('customerService');
  const { navigate } = useAppNavigation();
  return (
    <>
      <Pressable
        role="button"
        aria-label={t('title')}
        onPress={() => navigate('customerService')}
        className="size-11 items-center justify-center active:opacity-70"
      >
        <Icon name="customer-service-line" size={20} className="text-text-900" />
      </Pressable>
      <LanguageSwitcher
        triggerComponent={
          <View className="-me-3 size-11 items-center justify-center">
            <LanguageMark />
          </View>
        }
      />
    </>
  );
}
