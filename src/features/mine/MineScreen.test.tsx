/*
 * Opens the personal menu against the sandbox server and presses its rows as a visitor, a new
 * member and a partner. The helper `follow` reports the route a row leads to and goes back, so
 * several rows can be tried in one test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { containerRef } from '@/core/navigation/navigationRef';
import { store } from '@/store';
import { clearToken } from '@/store/session';
import { setFollowSettings } from '@/store/slice/FollowSettingSlice';
import { openScreens } from '@/testing/openScreens';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';

import MineScreen from './MineScreen';

runSandbox('perFile');

/**
 * The menu is the one real screen here; the other routes are there to be navigated to.
 */
const open = () =>
  openScreens({
    mine: MineScreen,
    login: null,
    archive: null,
    settings: null,
    personalData: null,
    personalDownloadCenter: null,
  });

/** Where a press on a row leads. */
async function follow(text: string): Promise<string | undefined> {
  await act(async () => fireEvent.press(screen.getByText(text)));
  const route = containerRef.getCurrentRoute()?.name;
  // Without the way back the next row would be looked for on the wrong screen.
  await act(async () => containerRef.goBack());
  return route;
}

test('visitors are led to the login screen, except by what is for everybody', async () => {
  open();
  expect(await follow('Please login')).toBe('login');
  expect(await follow('Profile')).toBe('login');
  expect(await follow('Download Center')).toBe('login');
  expect(await follow('Settings')).toBe('settings');
  // This row is left out for visitors, while Profile is shown and leads to the login.
  expect(screen.queryByText('IB Zone')).toBeNull();
});

test('a member who signs in, or comes back verified, is shown as the server knows them', async () => {
  open();
  await signIn('newcomer');
  await screen.findByText('Nora New');
  expect(screen.getByText('Unauthenticated')).toBeOnTheScreen();
  expect(await follow('Nora New')).toBe('personalData');
  expect(await follow('Profile')).toBe('archive');
  expect(await follow('Download Center')).toBe('personalDownloadCenter');

  const reply = { code: 200, data: { id: 1003, nickname: 'Nora New', kyc_status: '9' } };
  sandbox.faults.set('/api/member/info', { reply });
  // Going to another screen and back is what makes the changed reply show up.
  await follow('Settings');
  // A string is matched whole, so the earlier Unauthenticated cannot satisfy this.
  await screen.findByText('Authenticated');
  sandbox.faults.clear();
  await act(clearToken);
  expect(screen.getByText('Please login')).toBeOnTheScreen();
});

test('PAMM and the partner’s zone are offered only to whom they are open', async () => {
  open();
  expect(screen.queryByText('PAMM')).toBeNull();
  // No sign-in is needed for the row to appear: it depends on switches, not on the member.
  await act(async () => void store.dispatch(setFollowSettings({ pamm_follow_open: 1 })));
  expect(screen.getByText('PAMM')).toBeOnTheScreen();
  await signIn('partner');
  expect(await screen.findByText('IB Zone')).toBeOnTheScreen();
});
