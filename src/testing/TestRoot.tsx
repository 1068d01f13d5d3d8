import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { AppPortalProvider } from '@/components/sheets/portals';
import { OverlayHost } from '@/components/ui/Overlay';
import '@/core/i18n';
import { store } from '@/store';

/** What a screen finds around itself in the app, as the `wrapper` of tests: store, texts, dialogs and sheets. */
export const TestRoot = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <OverlayHost>
      <AppPortalProvider>{children}</AppPortalProvider>
    </OverlayHost>
  </Provider>
);
