import './global.css';

import { useFonts } from 'expo-font';
import { preventAutoHideAsync as keepSplashScreen } from 'expo-splash-screen';
import { I18nextProvider } from 'react-i18next';
import { Dimensions } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';

import { AlertDialogProvider } from '@/components/dialogs/AlertDialogProvider';
import { GlobalInfoDialog } from '@/components/dialogs/GlobalInfoDialog';
import { GlobalLoading } from '@/components/dialogs/GlobalLoading';
import { OrderMessage } from '@/components/dialogs/OrderMessage';
import { GlobalSecurityAlert } from '@/components/dialogs/securityAlert/GlobalSecurityAlert';
import { ToastManager } from '@/components/dialogs/ToastManager';
import { AppPortalProvider } from '@/components/sheets/portals';
import { ErrorBoundary } from '@/components/startup/ErrorBoundary';
import {
  AppReviewConfigInitializer,
  DomainInitializer,
  LanguageInitializer,
  PersistGateLoading,
} from '@/components/startup/gates';
import { SiteSignOut } from '@/components/startup/SiteSignOut';
import { ThemedStatusBar } from '@/components/startup/ThemedStatusBar';
import { ColorModeProvider, prepareColorMode } from '@/components/theme/ColorMode';
import { OverlayHost } from '@/components/ui/Overlay';
import { initGlobalErrorHandler, initSentry } from '@/core/errorReporting';
import { i18n } from '@/core/i18n';
import { MainDeviceAllowProvider } from '@/features/deviceApproval/MainDeviceAllowProvider';
import { DeepLinkHandler } from '@/features/links/DeepLinkHandler';
import { DeviceRegistration } from '@/features/links/DeviceRegistration';
import { Navigation } from '@/navigation/Navigation';
import { KeyboardProvider } from '@/platform/keyboard';
import { removeAllCopies } from '@/platform/pickedCopies';
import { SafeAreaProvider } from '@/platform/safeArea';
import { ClosePositionConfirm } from '@/shared/trading/ClosePositionConfirm';
import { TradeResultSheet } from '@/shared/trading/TradeResultSheet';
import { persistor, store } from '@/store';
import { connectStore } from '@/store/connect';

void keepSplashScreen().catch(() => {});
initSentry();
initGlobalErrorHandler();
removeAllCopies();
void prepareColorMode().catch(() => {});
connectStore();

const window = Dimensions.get('window');
const wholeWindow = {
  frame: { x: 0, y: 0, width: window.width, height: window.height },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};

/** The start-up gates and the app-wide providers, outermost first. */
export function App() {
  const [loaded, failure] = useFonts({
    SpaceMono: require('./assets/fonts/SpaceMono-Regular.ttf'),
    iconfont: require('./assets/fonts/iconfont.ttf'),
    dinCondensedBold: require('./assets/fonts/BarlowCondensed-Bold.ttf'),
  });
  // An app in another face is better than none.
  if (!loaded && !failure) return null;

  return (
    <ErrorBoundary>
      <Provider store={store}>
        <PersistGate persistor={persistor} loading={<PersistGateLoading />}>
          {/* A login may end at the gates. */}
          <SiteSignOut />
          <LanguageInitializer>
            <DomainInitializer>
              <GestureHandlerRootView style={{ flex: 1 }}>
                <KeyboardProvider>
                  <SafeAreaProvider initialMetrics={initialWindowMetrics ?? wholeWindow}>
                    <I18nextProvider i18n={i18n}>
                      <ColorModeProvider>
                        <AppReviewConfigInitializer>
                          <OverlayHost>
                            <GlobalLoading />
                            <GlobalInfoDialog />
                            <ThemedStatusBar />
                            <DeviceRegistration />
                            <DeepLinkHandler />
                            <ToastManager />
                            <OrderMessage />
                            <GlobalSecurityAlert />
                            <AlertDialogProvider>
                              <AppPortalProvider>
                                <MainDeviceAllowProvider>
                                  <Navigation />
                                  <ClosePositionConfirm />
                                  <TradeResultSheet />
                                </MainDeviceAllowProvider>
                              </AppPortalProvider>
                            </AlertDialogProvider>
                          </OverlayHost>
                        </AppReviewConfigInitializer>
                      </ColorModeProvider>
                    </I18nextProvider>
                  </SafeAreaProvider>
                </KeyboardProvider>
              </GestureHandlerRootView>
            </DomainInitializer>
          </LanguageInitializer>
        </PersistGate>
      </Provider>
    </ErrorBoundary>
  );
}
