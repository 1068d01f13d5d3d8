import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { WebSocket } from 'ws';

import { useMainDeviceAllow, type MainDeviceAllow } from '@/components/security/MainDeviceAllow';
import { store } from '@/store';
import { deviceAuthEvents, deviceAuthSocket } from '@/store/security/deviceAuthSocket';
import { clearToken, setToken } from '@/store/session';
import { memberOf, runSandbox, sandbox } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import type { Member } from '../../../sandbox/broker';

import { MainDeviceAllowProvider } from './MainDeviceAllowProvider';

let member: Member;
let changeAppState: (state: string) => void;

let popup: MainDeviceAllow;
function Waiting() {
  const own = useMainDeviceAllow();
  useEffect(() => {
    popup = own;
  }, [own]);
  return null;
}

const isConnected = (expected: boolean) =>
  waitFor(() => expect(Boolean(deviceAuthSocket.getInstance()?.connected)).toBe(expected));

/** Another device of the member wants to sign in, and the server asks this one. */
async function ask(browser: string) {
  const passage = sandbox.broker.passages.begin({
    scene: 'new_device_login',
    member,
    device: { device_id: browser, os: 'Windows', browser, browser_version: '8' },
    steps: [],
    asksMainDevice: true,
  });
  const arrival = new Promise<void>((resolve) => {
    deviceAuthEvents.once('show_auth_tip', () => resolve());
  });
  await waitFor(() => expect(sandbox.deviceSocket.ask(passage)).toBe(true));
  await act(() => arrival);
  screen.getByText(`Windows / ${browser} 8`);
  return passage;
}

/** Presses as soon as the question has stood long enough to be read. */
const confirm = async () =>
  fireEvent.press(await screen.findByRole('button', { name: 'Confirm', disabled: false }));

Object.assign(globalThis, { WebSocket });
runSandbox('perFile');
beforeAll(() => {
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    changeAppState = (state) => act(() => listener(state as never));
    return { remove() {} } as never;
  });
});

beforeEach(async () => {
  member = memberOf('trader');
  render(
    <MainDeviceAllowProvider>
      <Waiting />
    </MainDeviceAllowProvider>,
    { wrapper: TestRoot },
  );
  await act(() => setToken(sandbox.broker.signIn(member, { 'device-id': 'phone' })));
  await isConnected(true);
});
afterEach(() => act(() => clearToken()));

test('the answer goes to the newest question, once that can have been read', async () => {
  const older = await ask('Firefox');
  await screen.findByRole('button', { name: 'Confirm', disabled: false });
  const newer = await ask('Chrome');
  fireEvent.press(screen.getByText('Confirm'));
  expect(screen.queryByText('Authorization Successful')).toBeNull();
  await confirm();
  await screen.findByText('Authorization Successful');
  await waitFor(() => expect(newer.isApproved).toBe(true));
  expect(older.isApproved).toBeUndefined();
});

test('without a connection nothing is answered and the question stays', async () => {
  const passage = await ask('Chrome');
  deviceAuthSocket.disconnect();
  await confirm();
  expect(screen.queryByText('Authorization Successful')).toBeNull();
  screen.getByText('Windows / Chrome 8');
  expect(passage.isApproved).toBeUndefined();
});

test('connection and question last while the app is in front and the member signed in', async () => {
  changeAppState('background');
  await isConnected(false);
  changeAppState('active');
  await isConnected(true);

  const before = deviceAuthSocket.getInstance();
  await act(() => setToken(sandbox.broker.signIn(member, { 'device-id': 'phone' })));
  expect(deviceAuthSocket.getInstance()).not.toBe(before);
  await isConnected(true);

  await ask('Chrome');
  sandbox.deviceSocket.signOut(member, 'phone');
  await waitFor(() => expect(store.getState().auth.isLoggedIn).toBe(false));
  expect(screen.queryByText('Windows / Chrome 8')).toBeNull();
  await isConnected(false);
});

test('the wait for the main device ends with a login, but not for want of one', async () => {
  act(() => popup.openVerifyPopup({ device_id: 'main' }));
  screen.getByText('main');
  await act(() => clearToken());
  await waitFor(() => expect(screen.queryByText('main')).toBeNull());

  act(() => popup.openVerifyPopup({ device_id: 'main' }));
  await act(() => setToken(sandbox.broker.signIn(member, { 'device-id': 'phone' })));
  screen.getByText('main');
  act(() => popup.closeVerifyPopup());
});
