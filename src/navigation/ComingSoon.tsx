import { NoDataView } from '@/components/lists/NoDataView';
import { Page } from '@/components/page/Page';
import { TAB_ROUTES } from '@/core/navigation/routes';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

const words = (name: string) =>
  name.replace(/([a-z])([A-Z])/g, '$1 $2').replace(/^./, (first) => first.toUpperCase());

/** Holds the place of a screen that is still to come. */
export default function ComingSoon() {
  const { name } = useAppRoute();
  const isTab = TAB_ROUTES.some((tab) => tab === name);
  return (
    <Page title={words(name)} showBack={!isTab} isScrollView={false}>
      <NoDataView text="This page is still being built" />
    </Page>
  );
}
