import { screen } from '@testing-library/react-native';

import { openScreens } from '@/testing/openScreens';

import LoginScreen from './LoginScreen';

jest.mock('@/platform/googleSignIn', () => ({ hasGoogleSignIn: false }));

test.each([true, false])('Google is offered where the build has its sign-in: %s', async (has) => {
  Object.assign(jest.requireMock<object>('@/platform/googleSignIn'), { hasGoogleSignIn: has });
  openScreens({ login: LoginScreen });
  await screen.findByText(/passkey/i);
  expect(screen.queryByText('Continue with Google') !== null).toBe(has);
});
