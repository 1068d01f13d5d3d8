import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { containerRef, navigateAction } from '@/core/navigation/navigationRef';
import { store } from '@/store';
import { handleLoginExpired } from '@/store/loginExpired';
import { openScreens } from '@/testing/openScreens';
import { runSandbox, signIn } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import { LoginExpiredDialog } from './LoginExpiredDialog';

runSandbox('perFile');

test.each([
  ['Cancel', ['transfer', 'themeMode'], ['homeTabs', 'themeMode']],
  ['Cancel', ['themeMode', 'transfer'], ['homeTabs']],
  ['Login', ['themeMode', 'transfer'], ['login']],
])('"%s" over %j signs out, and leaves %j', async (button, opened, left) => {
  await signIn('trader');
  openScreens({ homeTabs: null, themeMode: null, transfer: null, login: null });
  for (const route of opened) act(() => containerRef.dispatch(navigateAction(route)));
  render(<LoginExpiredDialog />, { wrapper: TestRoot });
  act(handleLoginExpired);
  fireEvent.press(screen.getByText(button));
  await waitFor(() => expect(store.getState().auth.isLoggedIn).toBe(false));
  await waitFor(() =>
    expect(containerRef.getRootState()?.routes.map(({ name }) => name)).toEqual(left),
  );
});
