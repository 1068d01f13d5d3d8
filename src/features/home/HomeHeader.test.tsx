import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';

import { TestRoot } from '@/components/TestRoot';
import type { MtAccount } from '@/core/trading/types';
import { store } from '@/store';
import { setDefaultAccount } from '@/store/slice/AccountSlice';
import { setLoginInfo } from '@/store/slice/AuthSlice';

import { HomeHeader } from './HomeHeader';

test('a member is told that they have no account only once that is known', () => {
  const receive = (account: Partial<MtAccount>) =>
    act(() => void store.dispatch(setDefaultAccount(account as MtAccount)));
  store.dispatch(setLoginInfo({ token: 'token' }));
  render(
    <NavigationContainer>
      <HomeHeader />
    </NavigationContainer>,
    { wrapper: TestRoot },
  );
  expect(screen.queryByText('No account available')).toBeNull();
  receive({ loginid: 0 });
  expect(screen.getByText('No account available')).toBeOnTheScreen();
  receive({ loginid: 8010010, real: 1, account_name: 'Main' });
  expect(screen.getByText('Live | 8010010')).toBeOnTheScreen();
});
