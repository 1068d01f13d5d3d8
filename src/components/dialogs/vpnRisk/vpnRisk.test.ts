import { get } from '@/core/http/client';
import { getNetworkState } from '@/platform/network';
import { storage } from '@/platform/storage';
import { readVpnSignals } from '@/platform/vpnSignals';

import { checkVpnRiskNotice } from './checkVpnRiskNotice';
import { VPN_RISK_NOTICE_CONFIG } from './config';
import { VpnRiskWatch } from './VpnRiskWatch';

jest.mock('@/core/http/client');
jest.mock('@/platform/network');
jest.mock('@/platform/vpnSignals');

const connect = (type: string) =>
  jest
    .mocked(getNetworkState)
    .mockResolvedValue({ type, isConnected: true, isInternetReachable: true });

beforeEach(() => {
  jest.clearAllMocks();
  connect('wifi');
  jest.mocked(readVpnSignals).mockResolvedValue(undefined);
  Object.assign(VPN_RISK_NOTICE_CONFIG, { enabled: true, mode: 'frontend' });
});

test.each<[string, unknown, boolean, string, string[]]>([
  ['wifi', undefined, false, 'none', []],
  ['vpn', undefined, true, 'high', ['connection-type:vpn', 'vpn-transport']],
  ['wifi', { hasVpnTransport: true }, true, 'high', ['vpn-transport']],
  ['wifi', { hasVpnTransport: 'yes', vpnInterfaces: 'tun0' }, false, 'none', []],
  ['wifi', { activeInterfaces: ['en0', 'UTUN3', 7] }, true, 'medium', ['vpn-interface:UTUN3']],
  ['wifi', { scopedVpnInterfaces: ['tun0'] }, false, 'none', ['vpn-scoped-interface:tun0']],
  ['wifi', { proxyTypes: ['http'] }, true, 'medium', ['system-proxy']],
  [
    'wifi',
    { configuredProxyTypes: ['http', 'socks'] },
    true,
    'medium',
    ['system-proxy', 'configured-proxy:http,socks'],
  ],
])('over %s with %j', async (type, signals, isRisky, confidence, reasons) => {
  connect(type);
  jest.mocked(readVpnSignals).mockResolvedValue(signals);
  await expect(checkVpnRiskNotice()).resolves.toMatchObject({ isRisky, confidence, reasons });
});

test('the server may judge instead, and nobody does while the notice is switched off', async () => {
  VPN_RISK_NOTICE_CONFIG.mode = 'backend';
  jest.mocked(get).mockResolvedValue({ code: 200, message: '', data: { is_proxy: true } });
  await expect(checkVpnRiskNotice()).resolves.toMatchObject({
    isVpn: false,
    isRisky: true,
    confidence: 'medium',
  });

  VPN_RISK_NOTICE_CONFIG.enabled = false;
  await expect(checkVpnRiskNotice()).resolves.toMatchObject({ reasons: ['disabled'] });
  expect(get).toHaveBeenCalledTimes(1);
});

test('a member sees the notice once a day, and no stored key tells of the token', async () => {
  connect('vpn');
  const dialog = { open: jest.fn().mockReturnValueOnce(false).mockReturnValue(true), close() {} };
  const setItem = jest.spyOn(storage, 'setItem');
  const member = { id: undefined, token: 'secret-access-token' };

  const watch = new VpnRiskWatch(dialog);
  // What did not open has not been seen.
  await watch.check(member, 'login');
  await watch.check(member, 'poll');
  await watch.check(member, 'network');
  expect(dialog.open).toHaveBeenCalledTimes(2);
  expect(dialog.open).toHaveBeenLastCalledWith(expect.objectContaining({ source: 'poll' }));

  await watch.snoozeForToday(member);
  expect(setItem.mock.calls[0]?.[0]).toMatch(
    /^qel:vpn-risk-notice:v2:app-android:token-[0-9a-f]{16}:\d{8}$/,
  );
  await new VpnRiskWatch(dialog).check(member, 'login');
  expect(dialog.open).toHaveBeenCalledTimes(2);
  await new VpnRiskWatch(dialog).check({ id: 8, token: null }, 'login');
  expect(dialog.open).toHaveBeenCalledTimes(3);
});
