import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { MainDeviceAllowContext } from '@/components/security/MainDeviceAllow';
import { containerRef, type RouteParams } from '@/core/navigation/navigationRef';

import { TestRoot } from './TestRoot';

const Stack = createNativeStackNavigator();

const NO_APPROVAL = { openVerifyPopup() {}, closeVerifyPopup() {} };

const Empty = () => null;

/**
 * Opens the first of these screens, by their routes; `containerRef` leads to the others. Null stands
 * for a screen of which only the arrival matters.
 */
export const openScreens = (screens: Record<string, ComponentType | null>, params?: RouteParams) =>
  render(
    <MainDeviceAllowContext value={NO_APPROVAL}>
      <NavigationContainer ref={containerRef}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          {Object.entries(screens).map(([name, component], index) => (
            <Stack.Screen
              key={name}
              name={name}
              component={component ?? Empty}
              initialParams={index === 0 ? params : undefined}
            />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </MainDeviceAllowContext>,
    { wrapper: TestRoot },
  );
