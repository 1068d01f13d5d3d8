import { act, renderHook } from '@testing-library/react-native';

import * as platform from '@/platform/passkeys';

import { request } from '../http/client';
import { verifyWithPasskey } from '../security/passkeys';
import { setToastTarget } from '../toast';

import { usePasskey } from './usePasskey';

jest.mock('@/platform/passkeys');
const { isPasskeySupported, isSupportedOS, registerPasskey, authenticateWithPasskey } =
  jest.mocked(platform);

const toasts: string[] = [];
const sent: { url?: string; body?: object; passageKey: unknown; identifierId: unknown }[] = [];
let options: object = { challenge: 'c' };
let code = 200;

beforeAll(() => {
  setToastTarget({ add: ({ message }) => void toasts.push(message), remove() {} });
  request.defaults.adapter = async (config) => {
    const { passageKey, identifierId } = config.headers;
    const body = config.data && JSON.parse(config.data);
    sent.push({ url: config.url, body, passageKey, identifierId });
    return { data: { code, data: options }, config, status: 200, statusText: '', headers: {} };
  };
});

beforeEach(() => {
  toasts.length = 0;
  sent.length = 0;
  code = 200;
  options = { challenge: 'c', options_token: 'token' };
  isPasskeySupported.mockResolvedValue(true);
  isSupportedOS.mockReturnValue(true);
  registerPasskey.mockResolvedValue({
    id: 'id',
    rawId: 'raw',
    response: { clientDataJSON: 'client', attestationObject: 'attestation' },
  });
  authenticateWithPasskey.mockResolvedValue({
    id: 'id',
    response: { clientDataJSON: 'client', authenticatorData: 'data', signature: 'signature' },
  });
});

let result: { current: ReturnType<typeof usePasskey> };
beforeEach(() => {
  ({ result } = renderHook(usePasskey));
});

test('a new passkey goes to the server with the key of the verification before it', async () => {
  await act(() => result.current.register('passage'));
  options = { challenge: 'c' };
  await act(() => result.current.register());
  const body = {
    id: 'id',
    type: '',
    rawId: 'raw',
    response: { clientDataJSON: 'client', attestationObject: 'attestation' },
  };
  const url = '/api/third/add_credential';
  expect(sent.filter((request) => request.url === url)).toEqual([
    {
      url,
      body: { ...body, options_token: 'token' },
      passageKey: 'passage',
      identifierId: 'add_credential',
    },
    { url, body: { ...body, options_token: '' } },
  ]);
});

test('a passkey signs in, or answers a verification', async () => {
  const response = { clientDataJSON: 'client', authenticatorData: 'data', signature: 'signature' };
  const signed = { id: 'id', type: 'public-key', rawId: 'id' };
  await act(() => result.current.authenticate());
  expect(sent).toEqual([
    { url: '/api/third/get_login_credential_code' },
    {
      url: '/api/third/login_by_credential',
      body: { ...signed, response, options_token: 'token' },
    },
  ]);

  sent.length = 0;
  const policy = { security_code: 'withdraw', passage_key: 'key' };
  await verifyWithPasskey(policy, { identifierId: 'a@demo.example' });
  const condition = { ...policy, verification_type: 'biometric_validate' };
  const verification_code = JSON.stringify({ ...signed, clientDataJSON: 'client', response });
  expect(sent).toEqual([
    { url: '/api/security/send_code', body: condition, identifierId: 'a@demo.example' },
    {
      url: '/api/security/submit',
      body: { ...condition, verification_code },
      identifierId: 'a@demo.example',
    },
  ]);
});

test.each([
  ['a cancellation', new Error('UserCancelled'), []],
  ['what the system has told', new Error('Authentication failed'), []],
  ['a restricted account', { code: -9, message: 'Restricted' }, []],
  ['a failure without words', {}, []],
  ['any other failure', new Error('No provider'), ['"No provider"']],
])('%s gives no result and the right toast', async (_, failure, shown) => {
  registerPasskey.mockRejectedValue(failure);
  expect(await act(() => result.current.register())).toBeUndefined();
  expect(toasts).toEqual(shown);
});

test('a server that refuses without a reason does not go unnoticed', async () => {
  code = 500;
  await act(() => result.current.authenticate());
  expect(toasts).toEqual(['System busy, please try again later']);
});

test('a device without passkeys is told so and asks the server for nothing', async () => {
  isSupportedOS.mockReturnValue(false);
  await act(() => result.current.authenticate());
  isPasskeySupported.mockResolvedValue(false);
  await act(() => result.current.authenticate());
  expect(toasts).toEqual(['Your OS version is too low', 'Your device does not support passkeys']);
  expect(sent).toEqual([]);
});
