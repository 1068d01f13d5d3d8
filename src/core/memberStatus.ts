import type { UserInfo } from './types';

/** The server sends flags as a number, as text or as true. */
const means = (flag: number | string | boolean | null | undefined, value: number): boolean =>
  flag === true || Number(flag) === value;

/** Whether the member's identity has been verified. */
export const isVerified = (member: Pick<UserInfo, 'kyc_status'> | null | undefined): boolean =>
  means(member?.kyc_status, 9);

export const hasFundPassword = (
  member: Pick<UserInfo, 'bind_withdraw_password'> | null | undefined,
): boolean => means(member?.bind_withdraw_password, 1);

/** Whether an authenticator app is bound. Older servers send more than a flag. */
export const hasAuthenticator = ({
  bind_google_secret: secret,
}: Pick<UserInfo, 'bind_google_secret'>): boolean => Boolean(secret) && Number(secret) !== 0;
