import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';
import { Divider } from '@/components/ui/Divider';
import { useUnMount } from '@/core/hooks/useUnMount';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { hasGoogleSignIn } from '@/platform/googleSignIn';

import { AuthPage } from './AuthPage';
import { GoogleMark } from './marks';
import { PasswordLogin } from './PasswordLogin';
import { QuestionLine } from './QuestionLine';
import { createSignInFlow } from './signInFlow';

export default function LoginScreen() {
  const { t } = useTranslation('login');
  const { navigate, goToUserHome } = useAppNavigation();
  const [flow] = useState(createSignInFlow);
  useUnMount(flow.abandon);

  return (
    <AuthPage title={t('pageTitle')} onBackPress={goToUserHome}>
      <PasswordLogin flow={flow} />

      <View className="my-6 flex-row items-center gap-3">
        <Divider className="w-auto flex-1" />
        <Text className="text-xs text-text-500">{t('labels.or')}</Text>
        <Divider className="w-auto flex-1" />
      </View>
      <Button variant="outline" className="mb-3 h-12" onPress={() => void flow.withPasskey()}>
        <Icon name="key-user" size={20} className="text-text-900" />
        <ButtonText>{t('methods.passkey')}</ButtonText>
      </Button>
      {hasGoogleSignIn && (
        <Button variant="outline" className="h-12" onPress={() => void flow.withGoogle()}>
          <GoogleMark />
          <ButtonText>{t('methods.google')}</ButtonText>
        </Button>
      )}

      <QuestionLine
        question={t('labels.noAccount')}
        link={t('labels.register')}
        onPress={() => navigate('register')}
        className="mt-8"
      />
    </AuthPage>
  );
}
