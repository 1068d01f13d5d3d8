import { randomUUID } from 'node:crypto';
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

/** Where everybody signs in from. */
export const HERE = { ip: '203.0.113.24', country: 'United Kingdom', city: 'London' };

/** A device on which a member has signed in, with the last time they did. */
export interface KnownDevice extends Device {
  login_id: string;
  isSignedIn: boolean;
  /** Unix seconds. */
  time: number;
  type: string;
  ip: string;
  country: string;
  city: string;
}

/** The devices on which each member has signed in. The first one of this run is their main one. */
export function createDevices() {
  const known = new Map<Member, KnownDevice[]>();
  const mains = new Map<Member, KnownDevice>();
  const of = (member: Member): readonly KnownDevice[] => known.get(member) ?? [];
  const find = (member: Member, id: unknown): KnownDevice | undefined =>
    of(member).find(({ device_id }) => device_id && device_id === id);
  const forget = (member: Member, device: KnownDevice): void => {
    const others = of(member).filter((one) => one !== device);
    known.set(member, others);
  };

  return {
    /** Newest first. */
    of,
    find,
    forget,
    main: (member: Member): KnownDevice | undefined => mains.get(member),
    setMain: (member: Member, device: KnownDevice) => void mains.set(member, device),
    /** Makes up where the member has signed in before. */
    seed: (member: Member, devices: KnownDevice[]) => void known.set(member, devices),

    signIn(member: Member, headers: IncomingHttpHeaders): KnownDevice {
      const device = Object.assign(
        find(member, headers['device-id']) ?? { login_id: randomUUID() },
        deviceOf(headers),
        HERE,
        {
          isSignedIn: true,
          time: Math.floor(Date.now() / 1000),
          type: headers['app-type'] ? 'app' : 'web',
        },
      );
      forget(member, device);
      known.set(member, [device, ...of(member)]);
      if (device.device_id && !mains.has(member)) mains.set(member, device);
      return device;
    },
  };
}
