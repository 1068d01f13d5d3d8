import { NoDataView } from '@/components/lists/NoDataView';
import { Page } from '@/components/page/Page';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

const words = (name: string) =>
  name.replace(/([a-z])([A-Z])/g, '$1 $2').replace(/^./, (first) => first.toUpperCase());

/** Holds the place of a screen that is still to come. */
export default function ComingSoon() {
  return (
    <Page title={words(useAppRoute().name)} isScrollView={false}>
      <NoDataView text="This page is still being built" />
    </Page>
  );
}
