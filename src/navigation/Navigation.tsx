import {
  DefaultTheme,
  NavigationContainer,
  type NavigationState,
  type Theme,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { hideAsync as hideSplashScreen } from 'expo-splash-screen';
import { useEffect, useState } from 'react';

import { useGlobalAlertDialog } from '@/components/dialogs/AlertDialogProvider';
import { ScreenRoom } from '@/components/page/ScreenRoom';
import { useColorMode, useColors } from '@/components/theme/ColorMode';
import { getSymbolSvgList } from '@/core/api/symbolSvgApi';
import { i18n } from '@/core/i18n';
import { createSideMemory, shouldEnterIBMode } from '@/core/navigation/appMode';
import {
  containerRef,
  getCurrentRouteName,
  navigateAction,
  navigationRef,
  resetAction,
  type RootParamList,
} from '@/core/navigation/navigationRef';
import { ROOT_ROUTES, type RootRoute } from '@/core/navigation/routes';
import { readPendingNavigation } from '@/core/pendingNavigation';
import { Toast } from '@/core/toast';
import type { UserInfo } from '@/core/types';
import { store } from '@/store';
import { forceUpdateUserInfo } from '@/store/session';
import { selectUserInfo } from '@/store/slice/AuthSlice';
import { fetchConfig } from '@/store/slice/ConfigSlice';
import { fetchFollowSettings } from '@/store/slice/FollowSettingSlice';
import { setSymbolSvgList } from '@/store/slice/SymbolAssetSlice';
import { useTrade } from '@/store/trading/useTrade';

import { loadHtmlAsset } from './chartPage';
import { linking } from './linking';
import { createRouteGuard } from './routeGuard';
import { ROUTE_TABLE, ROUTE_TITLES } from './routeTable';
import { screenLayout } from './screenLayout';
import { UpdatePrompt } from './UpdatePrompt';
import { useTradingSession } from './useTradingSession';

const Stack = createNativeStackNavigator<RootParamList>();

const isBroker = (member: UserInfo | null): boolean => member?.userType === 'agent';

/** The broker's own side opens over the customer's tabs, for brokers alone. */
async function checkIBMode(): Promise<void> {
  if ((await shouldEnterIBMode()) && isBroker(selectUserInfo(store.getState()))) {
    navigationRef.dispatch(navigateAction('IBAppMain'));
  }
}

/** Where members go first from the tabs. */
const NEXT_ROUTES: RootRoute[] = ['kline', 'trade', 'confirmDeposit', 'withdraw', 'transfer'];

/** Has these screens ready before the press, one after the other whenever there is nothing to do. */
function loadAhead([route, ...others] = NEXT_ROUTES): void {
  if (!route) return;
  // Not every browser tells when it is idle.
  globalThis.requestIdleCallback?.(() => {
    // Without the network they load when they open.
    void ROUTE_TABLE[route].loadAhead?.().then(
      () => loadAhead(others),
      () => {},
    );
  });
}

async function loadSymbolIcons(): Promise<void> {
  const { data } = await getSymbolSvgList({ image_type: 'png' });
  store.dispatch(setSymbolSvgList(data));
}

function useRouteGuard() {
  const { checkAuth } = useTrade();
  const accountDialog = useGlobalAlertDialog();
  const [guard] = useState(() =>
    createRouteGuard({
      getFeatures: () => store.getState().appReviewConfig.features,
      isLoggedIn: () => store.getState().auth.isLoggedIn,
      async isBroker() {
        const member = selectUserInfo(store.getState()) ?? (await forceUpdateUserInfo());
        // The server refuses whoever could not be asked about.
        return !member || isBroker(member);
      },
      hasPendingNavigation: async () => Boolean(await readPendingNavigation()),
      checkAuth,
      refreshUserInfo: () => void forceUpdateUserInfo(),
      refreshFollowSettings: () => void store.dispatch(fetchFollowSettings()),
      resetTo: (route) => navigationRef.dispatch(resetAction(route)),
      leaveRoute() {
        if (navigationRef.canGoBack()) navigationRef.goBack();
        else navigationRef.navigate('homeTabs');
      },
      askForAccount: () => void accountDialog.open(),
      tellNoAccount: () => Toast.error(i18n.t('home:pleaseCreateAccount')),
    }),
  );
  return (state: NavigationState | undefined) => void guard(state);
}

const face = { fontFamily: 'System', fontWeight: 'normal' } as const;

/** What the navigators draw by themselves looks like the rest. */
function useNavigatorTheme(): Theme {
  const colors = useColors();
  return {
    ...DefaultTheme,
    dark: useColorMode().colorMode === 'dark',
    colors: {
      ...DefaultTheme.colors,
      primary: colors.primary950,
      background: colors.background0,
      card: colors.background0,
      text: colors.text900,
      border: colors.border100,
    },
    fonts: { regular: face, medium: face, bold: face, heavy: face },
  };
}

export function Navigation() {
  const theme = useNavigatorTheme();
  const guard = useRouteGuard();
  const [rememberSide] = useState(createSideMemory);
  useTradingSession();

  useEffect(() => {
    void loadHtmlAsset();
    // Without icons the lists show the symbols' names alone.
    loadSymbolIcons().catch(() => {});
    void store.dispatch(fetchConfig());
  }, []);

  return (
    <NavigationContainer
      ref={containerRef}
      linking={linking}
      theme={theme}
      documentTitle={{ enabled: false }}
      onReady={() => {
        void hideSplashScreen().catch(() => {});
        // A link may have opened the app elsewhere; the start itself is no change of route.
        if (getCurrentRouteName() === 'home') void checkIBMode();
        else guard(containerRef.getRootState());
        loadAhead();
      }}
      onStateChange={(state) => {
        rememberSide(state);
        guard(state);
      }}
    >
      <ScreenRoom>
        <Stack.Navigator
          initialRouteName="homeTabs"
          screenOptions={{
            headerShown: false,
            // From the edge alone. Since iOS 26 a swipe that begins anywhere would leave the screen, also
            // one meant for a slider, and what was typed with it.
            gestureResponseDistance: { end: 50 },
          }}
          screenLayout={screenLayout}
        >
          {ROOT_ROUTES.map((name) => (
            <Stack.Screen
              key={name}
              name={name}
              component={ROUTE_TABLE[name]}
              options={{ title: ROUTE_TITLES[name] }}
            />
          ))}
        </Stack.Navigator>
      </ScreenRoom>
      <UpdatePrompt />
    </NavigationContainer>
  );
}
