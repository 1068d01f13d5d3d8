import { NoDataView } from '@/components/lists/NoDataView';
import { Page } from '@/components/page/Page';

/** Holds the place of a screen that is still to come. */
export default function ComingSoon() {
  return (
    <Page title="" isScrollView={false}>
      <NoDataView text="This page is still being built" />
    </Page>
  );
}
