import { sha256 } from '@noble/hashes/sha2';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils';
import dayjs from 'dayjs';

import type { UserInfo } from '@/core/types';
import { storage } from '@/platform/storage';

import type { AlertDialogRef } from '../ActionsheetSuccess';

import { checkVpnRiskNotice } from './checkVpnRiskNotice';
import { VPN_RISK_NOTICE_CONFIG } from './config';

export interface Member {
  id: UserInfo['id'] | undefined;
  token: string | null;
}

/** Tells logins apart whose member is not known yet, and gives nothing of the token away. */
const fingerprint = (token: string) => bytesToHex(sha256(utf8ToBytes(token))).slice(0, 16);

function todaysKey({ id, token }: Member): string {
  const identity = id || (token ? `token-${fingerprint(token)}` : 'unknown');
  const today = dayjs().format('YYYYMMDD');
  return [VPN_RISK_NOTICE_CONFIG.storagePrefix, 'app-android', identity, today].join(':');
}

/** Opens the notice over a risky network, at most once a day for each member. */
export class VpnRiskWatch {
  /** The days on which a member has seen the notice or put it off. */
  private readonly settled = new Set<string>();
  private isChecking = false;

  constructor(private readonly dialog: AlertDialogRef) {}

  async check(member: Member, source: string): Promise<void> {
    const key = todaysKey(member);
    if (this.settled.has(key)) return;
    if ((await storage.getItem(key).catch(() => null)) === 'true') {
      this.settled.add(key);
      return;
    }
    if (this.isChecking) return;
    this.isChecking = true;
    try {
      const result = await checkVpnRiskNotice();
      if (result.isRisky && this.dialog.open({ ...result, source })) this.settled.add(key);
    } catch {
      // The next occasion tries again.
    } finally {
      this.isChecking = false;
    }
  }

  async snoozeForToday(member: Member): Promise<void> {
    const key = todaysKey(member);
    this.settled.add(key);
    await storage.setItem(key, 'true');
  }
}
