import { randomUUID } from 'node:crypto';

import type { Agreement } from '../src/core/api/agreementApi';

import type { Member } from './broker';
import type { Device } from './security/devices';

const WAITING = 1;
const SIGNED = 2;
const EXPIRED = 3;

export const STATUSES: Record<number, string> = {
  [WAITING]: 'Pending Signature',
  [SIGNED]: 'Signed',
  [EXPIRED]: 'Expired',
};

const IB_AGREEMENT = '2';
const TITLES: Record<string, string> = {
  1: 'Client Agreement',
  [IB_AGREEMENT]: 'IB Agreement',
  3: 'Entrusted Copy Trading Service Agreement',
  4: 'Limited Power of Attorney',
};

const DAY = 24 * 60 * 60;
const PHONE: Device = { device_id: '', os: 'Android', browser: 'Chrome', browser_version: '138' };

interface Contract extends Agreement {
  uuid: string;
  owner: Member;
  /** The picture that the member drew, for those signed here. */
  signature?: string;
}

/** All contracts that a member has, by type and status, the newest first. */
const pastOf = ({ email, userType }: Member): [type: string, status: number][] => {
  if (userType === 'agent') return [[IB_AGREEMENT, WAITING], ...signed('4', '3', '1')];
  if (email !== 'trader@demo.example') return [[IB_AGREEMENT, WAITING]];
  const waiting = ['3', '4', '3'].map((type): [string, number] => [type, WAITING]);
  const expired = ['3', '3', '4'].map((type): [string, number] => [type, EXPIRED]);
  const copies = Array.from({ length: 21 }, (_, index) => (index % 4 ? '3' : '4'));
  return [...waiting, ...signed(...copies.slice(0, 6)), ...expired, ...signed(...copies, '1')];
};
const signed = (...types: string[]) => types.map((type): [string, number] => [type, SIGNED]);

/** The contracts between the members and the broker. */
export function createAgreements() {
  const start = Math.floor(Date.now() / 1000);
  const contracts = new Map<Member, Contract[]>();

  const sign = (contract: Contract, device: Device, time: number): void => {
    const { os, browser, browser_version } = device;
    Object.assign(contract, {
      status: SIGNED,
      status_word: STATUSES[SIGNED],
      complete_time: time,
      url: `https://example.com/agreements/${contract.uuid}/signed.pdf`,
      security_activity_uuid: {
        os,
        browser,
        browser_version,
        ip: '203.0.113.24',
        country: 'United Kingdom',
        city: 'London',
      },
    });
  };

  function draw(owner: Member, type: string, status: number, age: number): Contract {
    const uuid = randomUUID();
    const contract: Contract = {
      owner,
      id: `${owner.id}-${age}`,
      uuid,
      type,
      type_text: TITLES[type],
      status,
      status_word: STATUSES[status],
      created_at: start - age * DAY,
      complete_time: 0,
      doc_url: `https://example.com/agreements/${uuid}/contract.pdf`,
    };
    if (status === SIGNED) sign(contract, PHONE, start - age * DAY + 1200);
    return contract;
  }

  function of(member: Member): Contract[] {
    const known = contracts.get(member);
    if (known) return known;
    const drawn = pastOf(member).map(([type, status], age) => draw(member, type, status, 5 * age));
    contracts.set(member, drawn);
    return drawn;
  }

  return {
    of,
    /** The contract that makes a broker of a partner, until they have signed it. */
    waitingForBroker: (member: Member): Contract | undefined =>
      member.userType === 'agent'
        ? of(member).find(({ type, status }) => type === IB_AGREEMENT && status === WAITING)
        : undefined,
    /** False when there is no such contract to sign. */
    sign(member: Member, uuid: unknown, signature: string, device: Device): boolean {
      const contract = of(member).find((one) => one.uuid === uuid && one.status === WAITING);
      if (!contract) return false;
      contract.signature = signature;
      sign(contract, device, Math.floor(Date.now() / 1000));
      return true;
    },
    lastSignature: (member: Member): string | undefined =>
      of(member)
        .filter(({ signature }) => signature)
        .sort((a, b) => Number(b.complete_time) - Number(a.complete_time))[0]?.signature,
    /** The contract whose document lies at that address. */
    at: (address: string): Contract | undefined =>
      [...contracts.values()].flat().find(({ uuid }) => address.includes(uuid)),
  };
}

export type Agreements = ReturnType<typeof createAgreements>;
