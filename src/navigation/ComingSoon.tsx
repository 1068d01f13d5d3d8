import { useRoute } from '@react-navigation/native';

import { NoDataView } from '@/components/lists/NoDataView';
import { Page } from '@/components/page/Page';
import { TAB_ROUTES } from '@/core/navigation/routes';

/** Holds the place of a screen that is still to come. */
export default function ComingSoon() {
  const { name } = useRoute();
  const isTab = TAB_ROUTES.some((tab) => tab === name);
  return (
    <Page title="" showBack={!isTab} isScrollView={false}>
      <NoDataView text="This page is still being built" />
    </Page>
  );
}
