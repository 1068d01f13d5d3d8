import type { ReactElement } from 'react';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { Page } from '@/components/page/Page';
import { ErrorBoundary } from '@/components/startup/ErrorBoundary';

interface Layout {
  children: ReactElement;
  options: { title?: string };
  navigation: { canGoBack: () => boolean };
}

/** A screen that cannot be drawn leaves the others, and the way back to them. */
export const screenLayout = ({ children, navigation }: Layout) => (
  <ErrorBoundary
    fallback={(retry) => (
      <Page titleSlot={<></>} isScrollView={false} goHomeBack={!navigation.canGoBack()}>
        <LoadFailedView onRetry={retry} />
      </Page>
    )}
  >
    {children}
  </ErrorBoundary>
);

/** The bar below leads to the other tabs. */
export const tabLayout = ({ children, options }: Layout) => (
  <ErrorBoundary
    fallback={(retry) => (
      <Page title={options.title} showBack={false} isScrollView={false}>
        <LoadFailedView onRetry={retry} />
      </Page>
    )}
  >
    {children}
  </ErrorBoundary>
);
