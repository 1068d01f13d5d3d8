import type { RiskParams, VerificationType } from '../api/securityApi';

import { factorsOf, noticeFor, readPolicy, requiredInputs } from './policy';

// On the tests' platform passkeys are of kind 2.
test.each<[string, RiskParams, object]>([
  [
    'texts and booleans count as numbers, and a phone only once it is verified',
    {
      strategy: { main_device_login: '1', biometric: true },
      has_default_device: '1',
      is_default_device: '0',
      credential: ['2'],
      phone: '+44',
    },
    { phone: '', hasPasskey: true, offers: { passkey: true, mainDevice: true } },
  ],
  [
    'the main device does not ask itself, and a passkey of another phone is none here',
    {
      strategy: { main_device_login: 1, biometric: 1 },
      has_default_device: 1,
      is_default_device: 1,
      credential: [1],
    },
    { hasPasskey: false, offers: { passkey: true, mainDevice: false } },
  ],
  [
    'no main device is known',
    { strategy: { main_device_login: 1, biometric: 1 }, credential: [] },
    { offers: { passkey: false, mainDevice: false } },
  ],
])('%s', (_, params, factors) => expect(factorsOf(params)).toMatchObject(factors));

const TYPES: Record<string, VerificationType> = {
  email: 'email_validate',
  sms: 'sms_validate',
  app: 'app_validate',
};
/** "AND email sms" as the server writes it. */
const step = (text: string) => {
  const [operator = '', ...names] = text.split(' ');
  return { operator, conditions: names.map((name) => ({ type: TYPES[name] ?? 'app_validate' })) };
};

test.each([
  [['AND email app'], ['0:email_validate', '0:app_validate']],
  [['OR sms email app'], ['0:email_validate']],
  [
    ['OR sms email', 'AND app'],
    ['0:email_validate', '1:app_validate'],
  ],
  [['XOR email', 'AND'], []],
])('with e-mail and authenticator, %j wants %j', (steps, inputs) => {
  const factors = factorsOf({ email: 'a@demo.example', bind_google_secret: 1 });
  const policy = readPolicy(steps.map(step), factors);
  expect(policy.obstacles).toEqual([]);
  expect(requiredInputs(policy.steps)).toEqual(inputs);
});

test.each([
  [['AND email sms app'], 'double'],
  [['OR sms app', 'AND sms'], 'sms'],
  [['AND app'], 'app'],
  [['OR sms app'], 'any'],
  [['AND email sms'], undefined],
])('with e-mail alone, %j brings the notice %s', (steps, notice) => {
  const unset = { phone: '+44 7700', phone_verify: '0', bind_google_secret: '0' };
  const factors = factorsOf({ email: 'a@demo.example', ...unset });
  const { obstacles } = readPolicy(steps.map(step), factors);
  expect(obstacles).not.toEqual([]);
  expect(noticeFor(obstacles)).toBe(notice);
});
