import { ask } from '../http/ask';
import { post, type RequestOptions } from '../http/client';
import type { Numeric } from '../trading/types';
import type { AuthTokens, UserInfo } from '../types';

/** A code for a visitor: `type` 0 to register, 2 to reset the password. */
export const getCode = (params: { email: string; type: number }) =>
  post('/api/pub/get_code', params);

/** A code for the signed-in member: 20 trading password, 21 read-only password, 22 leverage, 28 synchronising. */
export const getMemberCode = (params: { type: number }) => post('/api/member/get_code', params);

export const checkEmail = (params: { email: string }) => post('/api/pub/check_email', params);

export const resetPwd = (params: { email: string; code: string; password: string }) =>
  post('/api/pub/reset_pwd', params);

export const setAdminResetPassword = (params: {
  reset_token: string;
  password: string;
  password_confirmation: string;
}) => post('/api/pub/set_admin_reset_password', params, { showToast: false });

export const reg = (form: object) => ask<AuthTokens>({}, '/api/pub/reg', form);

const text = () => '';
/** Screens cut these, or put them together. */
const TEXTS = { d_code: text, phone: text, first_name: text, last_name: text, country: text };

export const getUserInfo = (options?: RequestOptions) =>
  ask<UserInfo | null>(
    () => ({ credential: [], ...TEXTS }),
    '/api/member/info',
    undefined,
    options,
  );

/** `hidden_share` 1 hides the invitation code on the registration screen. */
export const getShareSetting = (params: { code: string }) =>
  ask<{ hidden_share?: Numeric }>({}, '/api/pub/get_share_setting', params);

/** What of the member's record decides on their rights. */
export const getMemberAuth = (params: object = {}) =>
  ask<Pick<UserInfo, 'kyc_status' | 'bind_withdraw_password' | 'bind_google_secret'>>(
    {},
    '/api/member/v2/get_auth',
    params,
  );
