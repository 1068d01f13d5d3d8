import { getSafetyGuaranteeTipInfo } from '@/core/api/accountApi';
import type { SafetyTipInfo } from '@/core/trading/types';
import type { UserInfo } from '@/core/types';

import {
  getLocalDateYmd,
  isUserSecurityAlertSnoozedToday,
  writeSecurityAlertSnoozeForUser,
} from './snooze';

/** What the whole app knows of the member's safety, and of the reminder of it. */
interface SecurityReminder {
  config: SafetyTipInfo;
  isShown: boolean;
  /** Holds the reminder off; also while the stored snoozes are being read. */
  isSnoozedToday: boolean;
}

interface Member {
  isLoggedIn: boolean;
  userId?: UserInfo['id'];
}

const UNKNOWN: SafetyTipInfo = {
  show_tip: false,
  tip_time: 0,
  has_real_mt_account: true,
  kyc_expired_time: 0,
  kyc_status: '1',
  kyc_type: '',
  kyc_level: '',
  has_ib_apply: false,
  phone_verify: true,
  step_total: 0,
  step_now: 0,
  ib_type_text: '',
  ib_pdf_url: '',
  ib_agreement_uuid: '',
};

/** A longer timer would fire at once. */
const LONGEST_TIMER_MS = 2 ** 31 - 1;

let state: SecurityReminder = { config: UNKNOWN, isShown: false, isSnoozedToday: false };
let member: Member = { isLoggedIn: false };
/** Counts the logins, so that no reply reaches another member. */
let login = 0;
let fetchingLogin: number | undefined;
let recordOwner: UserInfo['id'] | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

export const getSecurityReminder = (): SecurityReminder => state;

/** The reminder lives as long as anyone listens. */
export function subscribeSecurityReminder(listener: () => void): () => void {
  listeners.add(listener);
  keepTime();
  return () => {
    listeners.delete(listener);
    keepTime();
  };
}

function update(change: Partial<SecurityReminder>) {
  state = { ...state, ...change };
  keepTime();
  listeners.forEach((listener) => listener());
}

/** The reminder comes back `tip_time` seconds after it was closed, while the server asks for it. */
function keepTime() {
  const isWanted =
    listeners.size > 0 &&
    member.isLoggedIn &&
    Boolean(state.config.show_tip) &&
    !state.isSnoozedToday;
  if (!isWanted && state.isShown) state = { ...state, isShown: false };

  const isWaiting = isWanted && !state.isShown;
  if (isWaiting === (timer !== undefined)) return;
  clearTimeout(timer);
  timer = undefined;
  if (!isWaiting) return;
  const show = () => {
    timer = undefined;
    update({ isShown: true });
  };
  timer = setTimeout(show, Math.min((Number(state.config.tip_time) || 0) * 1000, LONGEST_TIMER_MS));
}

export async function setReminderMember(next: Member): Promise<void> {
  const { isLoggedIn, userId } = next;
  const previous = member;
  member = next;
  // The profile, and with it the id, may follow the sign-in later.
  const isOther = (id: Member['userId']) =>
    id !== undefined && userId !== undefined && id !== userId;
  if (isLoggedIn !== previous.isLoggedIn || isOther(previous.userId)) login += 1;
  if (isLoggedIn !== previous.isLoggedIn || userId !== previous.userId) {
    const config = isOther(recordOwner) ? UNKNOWN : state.config;
    update({ config, isSnoozedToday: isLoggedIn });
  }
  recordOwner = userId ?? recordOwner;

  const isSnoozedToday = isLoggedIn && (await isUserSecurityAlertSnoozedToday(userId));
  if (member === next) update({ isSnoozedToday });
}

export const hideSecurityAlert = (): void => update({ isShown: false });

/** Loads the record anew. A failure leaves the one that is there; the request layer tells of it. */
export async function refreshSecurityConfig(): Promise<void> {
  if (fetchingLogin === login) return;
  const sentIn = login;
  fetchingLogin = sentIn;
  const reply = await getSafetyGuaranteeTipInfo().catch(() => null);
  if (fetchingLogin === sentIn) fetchingLogin = undefined;
  if (!reply?.data || login !== sentIn) return;
  recordOwner = member.userId;
  update({ config: reply.data });
}

export async function persistSecurityAlertSnoozeForToday(): Promise<void> {
  const { userId } = member;
  if (!userId) return;
  await writeSecurityAlertSnoozeForUser(userId, getLocalDateYmd());
  if (member.userId === userId) update({ isSnoozedToday: true });
}
