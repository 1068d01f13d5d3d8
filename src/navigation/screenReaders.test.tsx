import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

import { StepButtons } from '@/components/forms/StepButtons';
import type { Day } from '@/components/forms/timeRange';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { YearMonthDay } from '@/features/identity/form/inputs/YearMonthDay';
import TradeScreen from '@/features/trading/order/TradeScreen';
import { openScreens } from '@/testing/openScreens';
import { sandbox } from '@/testing/sandbox';
import { readScreen } from '@/testing/screenReader';
import { TestRoot } from '@/testing/TestRoot';
import { runTrading, signInToTrade } from '@/testing/trading';

import { MainTabNavigator } from './MainTabNavigator';

// The main tabs are read without a screen above them.
jest.mock('@/features/home/HomeScreen', () => ({ __esModule: true, default: () => null }));

runTrading('perFile');
afterEach(() => jest.restoreAllMocks());

test.each([
  [
    'ios',
    [
      'Pending Price, 65999.00, Text field',
      'Pending Price, Decrease, Button',
      'Pending Price, Increase, Button',
      'Lots, 0.01, Text field',
      'Lots, Decrease, Button',
      'Lots, Increase, Button',
    ],
  ],
  [
    'android',
    [
      '65999.00, Edit box for Pending Price',
      'Pending Price, Decrease, Button',
      'Pending Price, Increase, Button',
      '0.01, Edit box for Lots',
      'Lots, Decrease, Button',
      'Lots, Increase, Button',
    ],
  ],
] as const)(
  '%s: the numbers of an order have names, and say what a press made of them',
  async (phone, lines) => {
    jest.replaceProperty(Platform, 'OS', phone);
    const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockReturnValue();
    sandbox.market.setPrice('BTCUSD', 66_000);
    await signInToTrade('trader');
    openScreens({ trade: TradeScreen }, { symbolName: 'BTCUSD' });
    await waitFor(() => expect(screen.getByRole('button', { name: /Sell$/ })).toBeEnabled());
    fireEvent.press(screen.getByRole('radio', { name: 'Limit Order' }));
    expect(readScreen().filter((line) => /Pending Price|Lots,|for Lots/.test(line))).toEqual(lines);

    fireEvent.press(screen.getByLabelText('Lots, Increase'));
    await waitFor(() => expect(announce).toHaveBeenLastCalledWith('0.02'));
    fireEvent.press(screen.getByText('+0.05'));
    await waitFor(() => expect(announce).toHaveBeenLastCalledWith('0.07'));
  },
);

test('in a sheet, too, phones say the number after a press', async () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockReturnValue();
  function Lots() {
    const [lots, setLots] = useState(1);
    return (
      <CustomActionsheet isOpen onClose={() => {}}>
        <StepButtons
          text={String(lots)}
          canStep={{ down: true, up: true }}
          onStep={() => setLots(lots + 1)}
        />
      </CustomActionsheet>
    );
  }
  render(<Lots />, { wrapper: TestRoot });
  fireEvent.press(await screen.findByLabelText('Increase'));
  await waitFor(() => expect(announce).toHaveBeenLastCalledWith('2'));
});

test.each([
  ['ios', 'Adjustable'],
  ['android', 'Slider'],
] as const)('%s: the wheels of a date turn by a swipe, year by year', (phone, role) => {
  jest.replaceProperty(Platform, 'OS', phone);
  function Birthday() {
    const [day, setDay] = useState<Day>({ year: 1990, month: 5, day: 17 });
    return <YearMonthDay kind="birthday" day={day} onChangeDate={setDay} />;
  }
  render(<Birthday />);
  expect(readScreen()).toEqual([`Year, 1990, ${role}`, `Month, 05, ${role}`, `Day, 17, ${role}`]);
  fireEvent(screen.getByLabelText('Year'), 'accessibilityAction', {
    nativeEvent: { actionName: 'increment' },
  });
  expect(readScreen()[0]).toBe(`Year, 1991, ${role}`);
});

test.each([
  ['ios', 'button', 'Button'],
  ['android', 'tab', 'Tab'],
] as const)(
  '%s: the main tabs can be pressed, and show their names large',
  async (phone, role, word) => {
    jest.replaceProperty(Platform, 'OS', phone);
    openScreens({ homeTabs: MainTabNavigator });
    await act(async () => {});
    const names = ['Market', 'Order', 'Copy Trading', 'Assets', 'Mine'];
    expect(readScreen()).toEqual(names.map((name) => `${name}, ${word}`));
    const tabs = screen.getAllByRole(role);
    expect(tabs.map(({ props }) => props.accessibilityLargeContentTitle)).toEqual(names);
  },
);
