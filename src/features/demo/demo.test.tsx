import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { AlertDialogProvider } from '@/components/dialogs/AlertDialogProvider';
import { ColorModeProvider } from '@/components/theme/ColorMode';
import { containerRef } from '@/core/navigation/navigationRef';
import { Toast } from '@/core/toast';
import { store } from '@/store';

import DemoComponents from './DemoComponents';
import NotFound from './NotFound';

import '@/core/i18n';

const Stack = createNativeStackNavigator();

const pass = (milliseconds: number) =>
  act(async () => void (await jest.advanceTimersByTimeAsync(milliseconds)));

async function open(route: 'demo' | 'notFound') {
  jest.useFakeTimers();
  render(
    <Provider store={store}>
      <ColorModeProvider>
        <AlertDialogProvider>
          <NavigationContainer ref={containerRef}>
            <Stack.Navigator initialRouteName={route}>
              <Stack.Screen name="demo" component={DemoComponents} />
              <Stack.Screen name="notFound" component={NotFound} />
              <Stack.Screen name="homeTabs">{() => null}</Stack.Screen>
            </Stack.Navigator>
          </NavigationContainer>
        </AlertDialogProvider>
      </ColorModeProvider>
    </Provider>,
  );
  await pass(0);
}

afterEach(() => jest.useRealTimers());

test('the sections of the gallery draw, and accepted presses are counted', async () => {
  const toast = jest.spyOn(Toast, 'success');
  await open('demo');
  for (let press = 0; press < 3; press++) {
    fireEvent.press(screen.getByText('Continue'));
    fireEvent.press(screen.getByText('Continue'));
    await pass(1000);
  }
  expect(toast.mock.calls.map(([message]) => message.match(/\d/)?.[0])).toEqual(['1', '2', '3']);

  fireEvent.press(screen.getByRole('tab', { name: 'Dark' }));
  for (const section of ['Inputs', 'Pickers', 'Overlays', 'Pages', 'Paged list']) {
    fireEvent.press(screen.getByRole('tab', { name: section }));
    await pass(1000);
  }
  screen.getByText('Order 1');
});

test('the not-found screen leads home', async () => {
  await open('notFound');
  fireEvent.press(screen.getByText('Go to Home'));
  expect(containerRef.getCurrentRoute()?.name).toBe('homeTabs');
});
