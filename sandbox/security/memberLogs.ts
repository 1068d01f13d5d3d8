import { randomUUID } from 'node:crypto';

import type { LoginLogEntry, OperationLogEntry } from '../../src/core/api/securityApi';
import type { Member } from '../broker';

import { HERE, type Device } from './devices';

/** What the log calls an operation; those without a name are not in it. */
const OPERATIONS: Record<string, string> = {
  new_update_pwd: 'Change login password',
  update_fund_pwd: 'Change fund password',
  update_email: 'Change e-mail address',
  update_phone: 'Change phone number',
  set_main_device: 'Set primary device',
  add_credential: 'Change passkeys',
  bind_auth: 'Bind authenticator',
  withdraw: 'Withdraw',
  withdraw_address: 'Add withdrawal address',
  exit_device: 'Sign out a device',
  remove_device: 'Remove a device',
};

const now = () => Math.floor(Date.now() / 1000);

/** Where members have signed in and what they have changed, newest first. */
export function createMemberLogs() {
  const signIns = new Map<Member, LoginLogEntry[]>();
  const operations = new Map<Member, OperationLogEntry[]>();
  const add = <Entry>(log: Map<Member, Entry[]>, member: Member, ...entries: Entry[]) =>
    void log.set(member, [...entries, ...(log.get(member) ?? [])]);

  return {
    signInsOf: (member: Member): LoginLogEntry[] => signIns.get(member) ?? [],
    operationsOf: (member: Member): OperationLogEntry[] => operations.get(member) ?? [],

    /** With a remark when it failed. */
    addSignIn(member: Member, device: Device, type: string, remarks = ''): void {
      const { os, browser, browser_version, device_id } = device;
      add(signIns, member, {
        uuid: randomUUID(),
        login_status: remarks ? '0' : '1',
        create_time: now(),
        remarks,
        os,
        browser,
        browser_version,
        device_id,
        type,
        ...HERE,
      });
    },
    /** Those that need a verification go by its scene. */
    addOperation(member: Member, { os, device_id }: Device, name: string): void {
      const type_text = OPERATIONS[name];
      if (!type_text) return;
      add(operations, member, {
        type_text,
        status: '1',
        updated_at: now(),
        terminal: 'app',
        remarks: '',
        os,
        device_id,
        ...HERE,
      });
    },
    seed(member: Member, past: { signIns: LoginLogEntry[]; operations: OperationLogEntry[] }) {
      add(signIns, member, ...past.signIns);
      add(operations, member, ...past.operations);
    },
  };
}
