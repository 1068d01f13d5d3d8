import type { LoginDevice } from '@/core/api/securityApi';

import { actionsFor } from './deviceActions';

const phone: LoginDevice = {
  type: 'app',
  device_id: 'phone',
  login_id: 1,
  last_login_time: 0,
  login_status: '1',
  current_device: '0',
  is_default: '0',
};

test.each<[string, Partial<LoginDevice>, string[]]>([
  ['another phone', {}, ['exit', 'setAsPrimary']],
  ['one with numbers for flags', { login_status: 1, is_default: 0 }, ['exit', 'setAsPrimary']],
  ['this phone', { current_device: '1' }, ['setAsPrimary']],
  ['this phone, signed out and primary', { current_device: 1, login_status: 0, is_default: 1 }, []],
  ['the primary phone', { is_default: '1' }, ['exit']],
  ['the primary phone, signed out', { is_default: '1', login_status: '0' }, []],
  ['a phone that is signed out', { login_status: '2' }, ['remove']],
  ['a browser', { type: 'web' }, ['exit']],
  ['a phone without an id', { device_id: '' }, ['exit']],
  ['a phone that may become primary', { is_device: 1 }, ['exit', 'setAsPrimary']],
  ['a phone that may not', { is_device: '0' }, ['exit']],
])('%s: %j', (_, device, actions) => {
  expect(actionsFor({ ...phone, ...device })).toEqual(actions);
});
