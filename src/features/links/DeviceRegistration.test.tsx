import { act, render, waitFor } from '@testing-library/react-native';

import { addaffDeviceApi } from '@/core/api/deviceApi';
import { getPersistedDeviceId } from '@/core/deviceId';
import { attribution } from '@/platform/attribution';
import { storage } from '@/platform/storage';

import { DeviceRegistration } from './DeviceRegistration';

jest.mock('@/core/api/deviceApi');
jest.mock('@/platform/device', () => ({
  getAndroidId: () => ' android-id ',
  getInstalledVersion: () => '2.15.1',
}));
jest.mock('@/platform/attribution', () => ({
  attribution: {
    start: jest.fn(async () => {}),
    getInstallId: jest.fn(),
    askForTrackingConsent: jest.fn(async () => {}),
  },
}));

const register = jest.mocked(addaffDeviceApi);

const reply = (data: object) => ({ code: 200, message: '', data });

test("registers with the phone's id, again with the attribution id, and adopts the server's", async () => {
  await storage.setItem('device_id', 'from an earlier start');
  let giveInstallId = (_id: string) => {};
  jest
    .mocked(attribution.getInstallId)
    .mockReturnValue(new Promise((resolve) => (giveInstallId = resolve)));
  register.mockRejectedValueOnce(new Error('offline'));
  register.mockResolvedValueOnce(reply({ deivce_id: ' server-id ' }));

  render(<DeviceRegistration />);
  await waitFor(() => expect(register).toHaveBeenCalledTimes(1));
  expect(register.mock.calls[0]?.[0]).toMatchObject({
    unique_id: 'android-id',
    appsflyer_id: '',
    app_version: '2.15.1',
    client_type: 1,
  });
  expect(await getPersistedDeviceId()).toBe('android-id');

  await act(async () => giveInstallId('install-id'));
  await waitFor(async () => expect(await getPersistedDeviceId()).toBe('server-id'));
  expect(register.mock.calls[1]?.[0]).toMatchObject({ appsflyer_id: 'install-id' });
  expect(register).toHaveBeenCalledTimes(2);
  expect(attribution.askForTrackingConsent).toHaveBeenCalled();
});
