import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, View } from 'react-native';

import documentaryDark from '@/assets/images/home/documentary-dark.png';
import documentary from '@/assets/images/home/documentary.png';
import { useColorMode, useColors } from '@/components/theme/ColorMode';
import { getCurrentRouteName } from '@/core/navigation/navigationRef';
import type { TabRoute } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { hasTradingAccount } from '@/shared/trading/hasTradingAccount';
import { useAppSelector } from '@/store/hooks';
import { selectFollowEnabled, selectTradeEnabled } from '@/store/slice/AppReviewConfigSlice';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { screen, type Screen } from './screen';
import { tabLayout } from './screenLayout';
import { tabGlyph, useTabBarOptions } from './tabBar';

const Tab = createBottomTabNavigator<Record<TabRoute, object | undefined>>();

const SCREENS: Record<TabRoute, Screen> = {
  home: screen(() => import('@/features/home/HomeScreen')),
  orders: screen(() => import('@/features/orders/OrdersScreen')),
  copy: screen(() => import('@/features/mine/CopyTabPlaceholder')),
  assets: screen(() => import('@/features/assets/AssetsScreen')),
  mine: screen(() => import('@/features/mine/MineScreen')),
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
  const tabBar = useTabBarOptions(useColors().primary950);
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
    <Tab.Navigator initialRouteName="home" screenOptions={tabBar} screenLayout={tabLayout}>
      <Tab.Screen
        name="home"
        component={SCREENS.home}
        options={{ title: t('tabs.market'), tabBarIcon: tabGlyph('market', 24) }}
      />
      {tradeEnabled && (
        <Tab.Screen
          name="orders"
          component={SCREENS.orders}
          options={{ title: t('tabs.order'), tabBarIcon: tabGlyph('order') }}
          listeners={({ navigation, route }) => ({
            tabPress(event) {
              event.preventDefault();
              // New parameters would bring their list to the front.
              void openOrders(() => navigation.navigate('orders', route.params));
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
        options={{ title: t('tabs.assets'), tabBarIcon: tabGlyph('property') }}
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
        options={{ title: t('tabs.mine'), tabBarIcon: tabGlyph('mine') }}
      />
    </Tab.Navigator>
  );
}
