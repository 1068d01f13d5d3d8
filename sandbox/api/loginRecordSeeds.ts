import { randomUUID } from 'node:crypto';

import type { Broker } from '../broker';
import { HERE } from '../security/devices';

const TRADER = 'trader@demo.example';
const HOUR = 60 * 60;

const ABROAD = { ip: '198.51.100.7', country: 'France', city: 'Paris' };

const LAPTOP = { os: 'Windows', browser: 'Chrome', browser_version: '126', type: 'web' };
const PHONE = { os: 'Android', browser: 'App', browser_version: '2.14.0', type: 'app' };
const TABLET = { os: 'iPhone', browser: 'Safari', browser_version: '17', type: 'web' };
const PHONE_ID = '5f3c1a9e7d20b864';

/** Where the trader has signed in before, with how many hours ago that was. */
const DEVICES = [
  { ...LAPTOP, ...HERE, device_id: '90ab17c35e6f42d8', isSignedIn: true, hours: 20 },
  { ...PHONE, ...HERE, device_id: PHONE_ID, isSignedIn: false, hours: 300 },
  { ...TABLET, ...ABROAD, device_id: 'c2d94be1706fa385', isSignedIn: false, hours: 900 },
] as const;

const SIGN_INS = 23;
const OPERATIONS = [
  ['Change login password', '1', ''],
  ['Add withdrawal address', '1', ''],
  ['Withdraw', '0', 'The fund password was wrong too many times and is locked for five minutes'],
  ['Change fund password', '1', ''],
] as const;
const OPERATION_COUNT = 12;

/** What the trader finds in their lists when the sandbox starts. */
export function seedLoginRecords({ members, devices, logs }: Broker): void {
  const member = members.find(({ email }) => email === TRADER);
  if (!member) return;
  const now = Math.floor(Date.now() / 1000);

  devices.seed(
    member,
    DEVICES.map(({ hours, ...device }) => ({
      ...device,
      login_id: randomUUID(),
      time: now - hours * HOUR,
    })),
  );
  logs.seed(member, {
    signIns: Array.from({ length: SIGN_INS }, (_, index) => {
      const { os, browser, browser_version, type, device_id } = DEVICES[index % 2]!;
      const hasFailed = index % 7 === 3;
      return {
        os,
        browser,
        browser_version,
        type,
        device_id,
        ...HERE,
        uuid: randomUUID(),
        login_status: hasFailed ? '0' : '1',
        create_time: now - (20 + index * 31) * HOUR,
        remarks: hasFailed ? 'Wrong password' : '',
      };
    }),
    operations: Array.from({ length: OPERATION_COUNT }, (_, index) => {
      const [type_text, status, remarks] = OPERATIONS[index % OPERATIONS.length]!;
      return {
        type_text,
        status,
        remarks,
        terminal: 'app',
        os: PHONE.os,
        device_id: PHONE_ID,
        ...HERE,
        updated_at: now - (300 + index * 47) * HOUR,
      };
    }),
  });
}
