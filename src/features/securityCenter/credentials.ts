import type { UserInfo } from '@/core/types';
import { PASSKEY_KIND } from '@/platform/passkeys';

type Member = UserInfo | null;

/** The month's allowance. Without one no change is possible. */
export const canChangeEmail = (member: Member): boolean =>
  Number(member?.month_update_email_cnt ?? 0) < Number(member?.month_update_email_cnt_limit ?? 0);

/** Whether the member holds a passkey of the kind that this phone makes. */
export const hasPasskey = (member: Member): boolean =>
  (member?.credential ?? []).some((kind) => Number(kind) === PASSKEY_KIND);
