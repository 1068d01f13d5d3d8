import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ParseKeys } from 'i18next';
import { useTranslation } from 'react-i18next';

import { useColors } from '@/components/theme/ColorMode';
import type { IconName } from '@/components/theme/Icon';
import { IB_TAB_ROUTES, type IbTabRoute } from '@/core/navigation/routes';

import { screen, type Screen } from './screen';
import { tabLayout } from './screenLayout';
import { tabGlyph, useTabBarOptions } from './tabBar';

const Tab = createBottomTabNavigator<Record<IbTabRoute, object | undefined>>();

interface IbTab {
  component: Screen;
  title: ParseKeys<'ibCommon'>;
  glyph: IconName;
}

const TABS: Record<IbTabRoute, IbTab> = {
  PanelIb: {
    component: screen(() => import('@/features/ib/dashboard/DashboardScreen')),
    title: 'tabBar.dashboard',
    glyph: 'ib_panel',
  },
  CustomerIb: {
    component: screen(() => import('@/features/ib/customers/CustomersScreen')),
    title: 'tabBar.client',
    glyph: 'ib_customer',
  },
  ReportIb: {
    component: screen(() => import('@/features/ib/reports/ReportsScreen')),
    title: 'tabBar.report',
    glyph: 'Trade',
  },
  FundsIb: {
    component: screen(() => import('@/features/ib/funds/FundsScreen')),
    title: 'tabBar.fund',
    glyph: 'Wallet',
  },
  MineIb: {
    component: screen(() => import('@/features/ib/mine/MineScreen')),
    title: 'tabBar.mine',
    glyph: 'ib_mine',
  },
};

/** The introducing broker's side of the app. */
export function IBTabNavigator() {
  const { t } = useTranslation('ibCommon');
  const tabBar = useTabBarOptions(useColors().text950);
  return (
    <Tab.Navigator screenOptions={tabBar} screenLayout={tabLayout}>
      {IB_TAB_ROUTES.map((name) => {
        const { component, title, glyph } = TABS[name];
        return (
          <Tab.Screen
            key={name}
            name={name}
            component={component}
            options={{ title: t(title), tabBarIcon: tabGlyph(glyph, 24) }}
          />
        );
      })}
    </Tab.Navigator>
  );
}
