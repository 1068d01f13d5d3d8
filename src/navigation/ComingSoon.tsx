import { useRoute } from '@react-navigation/native';

import { NoDataView } from '@/components/lists/NoDataView';
import { Page } from '@/components/page/Page';
import { TAB_ROUTES } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

/** Holds the place of a screen that is still to come. */
export default function ComingSoon() {
  const { name } = useRoute();
  const { goToUserHome } = useAppNavigation();
  const isTab = TAB_ROUTES.some((tab) => tab === name);
  // The broker's own app takes the place of the customer's tabs, so there is nothing to go back to.
  const leave = name === 'IBAppMain' ? goToUserHome : undefined;
  return (
    <Page title="" showBack={!isTab} onBackPress={leave} isScrollView={false}>
      <NoDataView text="This page is still being built" />
    </Page>
  );
}
