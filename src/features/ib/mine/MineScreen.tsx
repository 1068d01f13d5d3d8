import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { MenuList } from '@/shared/menu/MenuList';
import { UserCard } from '@/shared/menu/UserCard';

import { APP_MENU, BUSINESS_MENU } from './menu';

/** The personal menu of introducing brokers. */
export default function MineScreen() {
  const { t } = useTranslation('ibMine');
  const { navigate } = useAppNavigation();
  return (
    <Page title={t('title')} showBack={false}>
      <UserCard
        className="mb-3"
        showRightText={false}
        onPressUserInfo={() => navigate('personalData')}
      />
      <MenuList entries={BUSINESS_MENU} />
      <MenuList entries={APP_MENU} isLast />
    </Page>
  );
}
