import {
  createBottomTabNavigator,
  type BottomTabBarButtonProps,
  type BottomTabNavigationOptions,
} from '@react-navigation/bottom-tabs';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import documentaryDark from '@/assets/images/home/documentary-dark.png';
import documentary from '@/assets/images/home/documentary.png';
import { useColorMode, useColors } from '@/components/theme/ColorMode';
import { Icon, type IconName } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { getCurrentRouteName } from '@/core/navigation/navigationRef';
import type { TabRoute } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { hasTradingAccount } from '@/shared/trading/hasTradingAccount';
import { useAppSelector } from '@/store/hooks';
import { selectFollowEnabled, selectTradeEnabled } from '@/store/slice/AppReviewConfigSlice';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { screen, type Screen } from './screen';

const Tab = createBottomTabNavigator<Record<TabRoute, object | undefined>>();
const BAR_HEIGHT = 60;

const SCREENS: Record<TabRoute, Screen> = {
  home: screen(() => import('@/features/home/HomeScreen')),
  orders: screen(() => import('@/features/orders/OrdersScreen')),
  copy: screen(() => import('@/features/mine/CopyTabPlaceholder')),
  assets: screen(() => import('@/features/assets/AssetsScreen')),
  mine: screen(() => import('@/features/mine/MineScreen')),
};

/** React Navigation's button would draw a link in the browser; the app's own is alike everywhere. */
function TabButton({ children, style, onPress, ...rest }: BottomTabBarButtonProps) {
  return (
    <ChoicePressable
      role="tab"
      aria-selected={rest['aria-selected']}
      aria-label={rest['aria-label']}
      testID={rest.testID}
      // It reads no event.
      onPress={onPress as () => void}
      // Narrow phones need the whole width for the names.
      style={[style, { paddingHorizontal: 0 }]}
    >
      {children}
    </ChoicePressable>
  );
}

const glyph = (name: IconName, fixedSize?: number): BottomTabNavigationOptions['tabBarIcon'] =>
  function TabGlyph({ color, size }) {
    return <Icon name={name} color={String(color)} size={fixedSize ?? size} />;
  };

/** Raised in the middle of the bar beside the orders tab, flat without it. */
function CopyIcon({ raised, color, size }: { raised: boolean; color: string; size: number }) {
  const isDark = useColorMode().colorMode === 'dark';
  if (!raised) {
    return <Image source={documentary} tintColor={color} style={{ width: size, height: size }} />;
  }
  return (
    <View className="absolute bottom-1.5 h-10 w-10 items-center justify-center rounded-full bg-primary-950">
      <Image source={isDark ? documentaryDark : documentary} className="h-5 w-5" />
    </View>
  );
}

export function MainTabNavigator() {
  const { t } = useTranslation('common');
  const colors = useColors();
  const { bottom } = useSafeAreaInsets();
  const { goToLogin, goToFollowTradePage } = useAppNavigation();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const tradeEnabled = useAppSelector(selectTradeEnabled);
  const followEnabled = useAppSelector(selectFollowEnabled);

  const isChecking = useRef(false);

  async function openOrders(select: () => void) {
    if (!isLoggedIn) return goToLogin();
    if (isChecking.current) return;
    isChecking.current = true;
    // Whoever has moved on meanwhile stays there.
    const screen = getCurrentRouteName();
    const hasAccount = await hasTradingAccount(() => getCurrentRouteName() === screen);
    isChecking.current = false;
    if (hasAccount) select();
  }

  return (
    <Tab.Navigator
      initialRouteName="home"
      screenOptions={{
        headerShown: false,
        tabBarButton: TabButton,
        tabBarActiveTintColor: colors.primary950,
        tabBarInactiveTintColor: colors.text500,
        tabBarLabelStyle: { fontSize: 10, marginTop: 4 },
        tabBarLabelPosition: 'below-icon',
        tabBarAllowFontScaling: false,
        tabBarStyle: {
          height: BAR_HEIGHT + bottom,
          paddingBottom: bottom,
          borderTopWidth: 0,
          elevation: 0,
          boxShadow: 'none',
          backgroundColor: colors.background0,
        },
      }}
    >
      <Tab.Screen
        name="home"
        component={SCREENS.home}
        options={{ title: t('tabs.market'), tabBarIcon: glyph('market', 24) }}
      />
      {tradeEnabled && (
        <Tab.Screen
          name="orders"
          component={SCREENS.orders}
          options={{ title: t('tabs.order'), tabBarIcon: glyph('order') }}
          listeners={({ navigation }) => ({
            tabPress(event) {
              event.preventDefault();
              void openOrders(() => navigation.navigate('orders'));
            },
          })}
        />
      )}
      {followEnabled && (
        <Tab.Screen
          name="copy"
          component={SCREENS.copy}
          options={{
            title: t('tabs.followTrade'),
            tabBarIcon: ({ color, size }) => (
              <CopyIcon raised={tradeEnabled} color={String(color)} size={size} />
            ),
          }}
          listeners={{
            tabPress(event) {
              event.preventDefault();
              goToFollowTradePage('QEL');
            },
          }}
        />
      )}
      <Tab.Screen
        name="assets"
        component={SCREENS.assets}
        options={{ title: t('tabs.assets'), tabBarIcon: glyph('property') }}
        listeners={{
          tabPress(event) {
            if (isLoggedIn) return;
            event.preventDefault();
            goToLogin();
          },
        }}
      />
      <Tab.Screen
        name="mine"
        component={SCREENS.mine}
        options={{ title: t('tabs.mine'), tabBarIcon: glyph('mine') }}
      />
    </Tab.Navigator>
  );
}
