import { useTranslation } from 'react-i18next';

import { List } from '@/components/lists/List';
import { ListItem } from '@/components/lists/ListItem';
import { Page } from '@/components/page/Page';
import { useColorMode } from '@/components/theme/ColorMode';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { LogoutButton } from './LogoutButton';
import { VersionRows } from './VersionRows';

export default function Setup() {
  const { t } = useTranslation('settings');
  const { navigate } = useAppNavigation();
  const { colorMode } = useColorMode();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const privacyPolicy = t('options.privacyPolicy');
  return (
    <Page title={t('pageTitle')}>
      <List>
        <ListItem
          leftText={t('options.themeMode')}
          rightText={t(`theme.${colorMode}`)}
          onPress={() => navigate('themeMode')}
        />
        <ListItem
          leftText={privacyPolicy}
          onPress={() => navigate('richText', { type: 'privacy_policy', title: privacyPolicy })}
        />
        <VersionRows />
      </List>
      {isLoggedIn && <LogoutButton />}
    </Page>
  );
}
