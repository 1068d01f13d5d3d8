import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import '@/core/i18n';
import { store } from '@/store';

import { AppPortalProvider } from './sheets/portals';
import { OverlayHost } from './ui/Overlay';

/** What a screen finds around itself in the app, as the `wrapper` of tests: store, texts, dialogs and sheets. */
export const TestRoot = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <OverlayHost>
      <AppPortalProvider>{children}</AppPortalProvider>
    </OverlayHost>
  </Provider>
);
