import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';

import { NoDataView } from '@/components/lists/NoDataView';
import { Page } from '@/components/page/Page';
import { switchAppMode } from '@/core/navigation/appMode';
import { TAB_ROUTES } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

/** Holds the place of a screen that is still to come. */
export default function ComingSoon() {
  const { name } = useRoute();
  const { goToUserHome, navigate } = useAppNavigation();
  const isTab = TAB_ROUTES.some((tab) => tab === name);
  // The broker's own app takes the place of the customer's tabs, so there is nothing to go back to.
  const isBrokersApp = name === 'IBAppMain';
  const leave = () => {
    goToUserHome();
    navigate('homeTabs', { screen: 'mine' });
  };
  // The browser's button leaves it too, and the next start shall not lead back here.
  useEffect(() => (isBrokersApp ? () => void switchAppMode('user') : undefined), [isBrokersApp]);
  return (
    <Page
      title=""
      showBack={!isTab}
      onBackPress={isBrokersApp ? leave : undefined}
      isScrollView={false}
    >
      <NoDataView text="This page is still being built" />
    </Page>
  );
}
