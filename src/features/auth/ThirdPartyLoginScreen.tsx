import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { ListItem } from '@/components/lists/ListItem';
import type { IconName } from '@/components/theme/Icon';
import { useAppNavigation, useAppRoute } from '@/core/navigation/useAppNavigation';

import { AuthPage } from './AuthPage';
import { Heading } from './Heading';
import { IdentityRow } from './IdentityRow';
import { QuestionLine } from './QuestionLine';

/** Asks somebody whom another service vouches for whether they are a member already. */
export default function ThirdPartyLoginScreen() {
  const { t } = useTranslation('thirdParty');
  const { navigate } = useAppNavigation();
  const { params: identity } = useAppRoute('thirdParty');
  return (
    <AuthPage title={t('titleLogin')}>
      <QuestionLine
        question={t('haveAccount')}
        link={t('login')}
        onPress={() => navigate('login')}
        className="mb-8"
      />
      <Heading>{t('pleaseCompleteAccount')}</Heading>
      <IdentityRow {...identity} />
      <View className="gap-3">
        <Option
          icon="add-user"
          text={t('createNewAccount')}
          onPress={() => navigate('thirdPartyRegister', identity)}
        />
        <Option
          icon="bind-user"
          text={t('bindExistingAccount')}
          onPress={() => navigate('thirdPartyBind', identity)}
        />
      </View>
    </AuthPage>
  );
}

interface OptionProps {
  icon: IconName;
  text: string;
  onPress: () => void;
}

const Option = ({ icon, text, onPress }: OptionProps) => (
  <View className="rounded-lg border border-border-200">
    <ListItem leftIcon={icon} leftText={text} showBorder={false} onPress={onPress} />
  </View>
);
