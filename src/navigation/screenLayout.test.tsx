import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen as page } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, TextInput } from 'react-native';

import { SheetPortal } from '@/components/sheets/portals';
import { containerRef, navigateAction } from '@/core/navigation/navigationRef';
import { errorReports } from '@/platform/errorReports';
import { TestRoot } from '@/testing/TestRoot';

import { screen } from './screen';
import { screenLayout } from './screenLayout';

const Stack = createNativeStackNavigator();
const report = jest.spyOn(errorReports, 'exception');

let digits: unknown;
const Price = () => <Text>{(digits as number).toFixed(2)}</Text>;

function Opener() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Text onPress={() => setIsOpen(true)}>Price</Text>
      {isOpen && (
        <SheetPortal>
          <Price />
        </SheetPortal>
      )}
    </>
  );
}

const load = jest.fn();

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  digits = '5';
  render(
    <NavigationContainer ref={containerRef}>
      <Stack.Navigator screenOptions={{ headerShown: false }} screenLayout={screenLayout}>
        <Stack.Screen name="home" component={Form} />
        <Stack.Screen name="trade" component={Price} />
        <Stack.Screen name="kline" component={Opener} />
        <Stack.Screen name="report" component={screen(load)} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: TestRoot },
  );
});

const Form = () => <TextInput aria-label="Amount" />;
const open = (route: string) => act(async () => containerRef.dispatch(navigateAction(route)));

test.each([
  ['a screen', 'trade', () => {}],
  ['the sheet of a screen', 'kline', () => fireEvent.press(page.getByText('Price'))],
])('%s that cannot be drawn falls alone', async (_, route, openSheet) => {
  fireEvent.changeText(page.getByLabelText('Amount'), '250');
  await open(route);
  openSheet();
  expect(page.getByText('System busy, please try again later')).toBeVisible();
  expect(report).toHaveBeenLastCalledWith(expect.any(TypeError), expect.anything());
  fireEvent.press(page.getByRole('button', { name: 'Back' }));
  expect(page.getByDisplayValue('250')).toBeVisible();

  await open(route);
  openSheet();
  digits = 5;
  fireEvent.press(page.getByRole('button', { name: 'Retry' }));
  openSheet();
  expect(page.getByText('5.00')).toBeVisible();
});

test('the code of a screen that did not come is asked for again', async () => {
  digits = 5;
  load.mockRejectedValueOnce(new Error('Not found')).mockResolvedValue({ default: Price });
  await open('report');
  fireEvent.press(await page.findByRole('button', { name: 'Retry' }));
  expect(await page.findByText('5.00')).toBeVisible();
});
