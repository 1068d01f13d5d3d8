import type { IncomingHttpHeaders } from 'node:http';

import type { DeviceInfo } from '../../src/core/api/securityApi';
import type { Member } from '../broker';

export interface Device extends DeviceInfo {
  device_id: string;
}

/** Android also calls itself Linux. */
const SYSTEMS = ['Android', 'iPhone', 'Windows', 'Mac OS', 'Linux'];

/** The device that a request comes from. */
export function deviceOf(headers: IncomingHttpHeaders): Device {
  const agent = headers['user-agent'] ?? '';
  const [, browser = 'App', browser_version = ''] =
    /(Firefox|Edg|Chrome|Version)\/(\d+)/.exec(agent) ?? [];
  return {
    device_id: String(headers['device-id'] ?? ''),
    os: SYSTEMS.find((system) => agent.includes(system)) ?? 'Phone',
    browser: browser === 'Version' ? 'Safari' : browser,
    browser_version,
  };
}

/** The devices on which each member has signed in. The first is their main one. */
export function createDevices() {
  const known = new Map<Member, Device[]>();
  const of = (member: Member): Device[] => known.get(member) ?? [];
  const has = (member: Member, id: string) => of(member).some(({ device_id }) => device_id === id);
  return {
    has,
    main: (member: Member): Device | undefined => of(member)[0],
    remember(member: Member, device: Device): void {
      if (device.device_id && !has(member, device.device_id)) {
        known.set(member, [...of(member), device]);
      }
    },
  };
}
