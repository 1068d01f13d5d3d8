import type {
  NewPasskey,
  PasskeyCreationOptions,
  PasskeyRequestOptions,
  PasskeySignature,
} from '@/platform/passkeys';

import { ask } from '../http/ask';
import { post, type ApiEnvelope, type RequestOptions } from '../http/client';
import type { Numeric } from '../trading/types';
import type { AuthTokens } from '../types';

import type { Id, List, PageQuery } from './shapes';

/** Names the member and the operation of a verification. What has no value is not sent. */
export interface StepUpHeaders {
  /** During a sign-in the e-mail address or phone number, otherwise the operation's name. */
  identifierId?: string;
  /** "2" for a sign-in by e-mail, otherwise "1". */
  channel?: string;
}

/** What a protected request carries once the member has passed its verification. */
export interface PassageHeaders extends StepUpHeaders {
  passageKey?: string;
}

/** For requests whose failure the screen words itself. */
const quietly = (headers?: PassageHeaders) => ({ headers: { ...headers }, showToast: false });

const withHeaders = (headers?: PassageHeaders) => ({ headers: { ...headers } });

// Verification before a sensitive operation

export type VerificationType =
  'email_validate' | 'sms_validate' | 'app_validate' | 'biometric_validate';

/** Flags come as numbers, texts or booleans. */
export type Flag = Numeric | boolean | null;

/** What an operation asks of the signed-in member. */
export interface RiskParams {
  /** Seconds for which sensitive operations stay barred. */
  ban_time?: Numeric;
  /** Missing, or an empty list, when the operation needs no verification. */
  strategy?: { main_device_login?: Flag; biometric?: Flag } | null;
  has_default_device?: Flag;
  is_default_device?: Flag;
  /** The kinds of passkeys that the member holds: 1 iOS, 2 Android. */
  credential?: Numeric[] | null;
  email?: string;
  phone?: string;
  phone_verify?: Flag;
  bind_google_secret?: Flag;
}

/** What the server tells of the member when it refuses a sign-in until it is verified. */
export interface LoginRiskChallenge extends Pick<
  RiskParams,
  'has_default_device' | 'is_default_device' | 'credential' | 'phone_verify' | 'bind_google_secret'
> {
  security_code: string;
  main_device_login?: Flag;
  biometric?: Flag;
  email_text?: string;
  phone_text?: string;
}

export interface SecurityPolicy {
  security_code: string;
  /** Opens the protected request once every step is passed. */
  passage_key: string;
  steps: PolicyStep[];
}

export interface PolicyStep {
  /** "AND" wants every condition, "OR" any one. */
  operator: string;
  conditions: { type: VerificationType }[];
}

/** Names one verification. */
export type PolicyKey = Pick<SecurityPolicy, 'security_code' | 'passage_key'>;

export interface SecurityResult {
  /** 1 is decided, -1 and -2 refused or failed, anything else undecided. */
  status?: Numeric;
  /** Whether the main device agreed. */
  can_verify?: Flag;
}

/** A device as the member is asked about it. */
export interface DeviceInfo {
  os?: string;
  browser?: string;
  browser_version?: string;
  version?: string;
  device_id?: string;
}

export const getRiskV2ParamsApi = (params: { security_code: string }) =>
  ask<RiskParams>({ credential: [] }, '/api/v2/security/get_risk_param', params);

/** Starts a verification. `credential_type` is the kind of passkeys that may answer it, "-1" none. */
export const getSecurityPolicy = (
  params: { security_code: string; credential_type: string; main_device_login?: '1' },
  headers?: StepUpHeaders,
) =>
  ask<SecurityPolicy>(
    { steps: [{ conditions: [] }] },
    '/api/security/begin',
    params,
    withHeaders(headers),
  );

/** Sends a code, asks the main device, or gives what a passkey has to sign. */
export const sendRiskCode = <Data = null>(
  params: PolicyKey & { verification_type?: VerificationType },
  headers?: StepUpHeaders,
) => post('/api/security/send_code', params, quietly(headers)) as Promise<ApiEnvelope<Data>>;

export const submitRiskCode = (
  params: PolicyKey & { verification_type: VerificationType; verification_code: string },
  headers?: StepUpHeaders,
) => post('/api/security/submit', params, quietly(headers));

/** What the main device has answered. Whoever asks tells the user of a refusal. */
export const getSecurytyResultApi = (params: PolicyKey) =>
  ask<SecurityResult>({}, '/api/security/get_security_result', params, { isBackground: true });

/** How long withdrawals stay barred, in seconds, and why. */
export const getForbiddenTime = (options?: RequestOptions) =>
  ask<{ remaining_time?: Numeric; risk_security_text?: string }>(
    {},
    '/api/security/get_limitation_time_info',
    undefined,
    options,
  );

// Passkeys

/** What the device is told to do goes to it as it came. The token names what a passkey answers. */
type ForDevice<Options> = Promise<ApiEnvelope<Options & { options_token?: string }>>;

export const getPassKeyParams = () =>
  post('/api/third/get_credential_code') as ForDevice<PasskeyCreationOptions>;

export const addPassKeyParams = (
  passkey: NewPasskey & { options_token: string },
  headers?: PassageHeaders,
) => post('/api/third/add_credential', passkey, withHeaders(headers));

export const getLoginPassKeyParams = () =>
  post('/api/third/get_login_credential_code') as ForDevice<PasskeyRequestOptions>;

export const loginByPassKey = (
  signature: PasskeySignature & { options_token: string },
  headers?: PassageHeaders,
) =>
  ask<AuthTokens & { id: Id }>(
    {},
    '/api/third/login_by_credential',
    signature,
    withHeaders(headers),
  );

export interface PasskeyCredential {
  id: Id;
  name: string;
  /** 1 for a passkey that the maker carries to the member's other devices. */
  is_cloud?: Numeric;
  /** 1 Apple, anything else Google. */
  brand?: Numeric;
  /** Unix seconds. */
  create_time?: Numeric;
  last_time?: Numeric;
}

export const getPassKeyList = () => ask<PasskeyCredential[]>([], '/api/third/credential_list', {});

export const updatePassKeyName = (params: { id: Id; name: string }) =>
  post('/api/third/edit_credential_name', params);

export const delCredential = (params: { id: Id }, headers?: PassageHeaders) =>
  post('/api/third/del_credential', params, withHeaders(headers));

// The member's own data

/** With "+" and the dial code: the number in `phone`, the code alone in `d_code`. */
export interface PhoneNumber {
  phone: string;
  d_code: string;
}

export const getChangeEditCode = (params: { email: string }, headers?: PassageHeaders) =>
  post('/api/member/get_update_email_code', params, quietly(headers));

export const getUpdateEmail = (params: { email: string; code: string }, headers?: PassageHeaders) =>
  post('/api/member/update_email', params, quietly(headers));

export const getChangePhoneCode = (params: PhoneNumber, headers?: PassageHeaders) =>
  post('/api/member/get_update_phone_code', params, quietly(headers));

/** Confirms the present number; `changePhone` replaces it. */
export const verificationPhone = (params: PhoneNumber & { phone_code: string }) =>
  post('/api/member/verification_phone', params, quietly());

export const changePhone = (
  params: PhoneNumber & { phone_code: string },
  headers?: PassageHeaders,
) => post('/api/member/update_phone', params, quietly(headers));

export const changeLoginPassword = (params: { password: string }, headers?: PassageHeaders) =>
  post('/api/member/update_pwd', params, quietly(headers));

export const changeFundPassword = (params: { password: string }, headers?: PassageHeaders) =>
  post('/api/member/set_fund_pwd', params, quietly(headers));

/** A fresh secret for the member's authenticator app. */
export const createGoogleCodeInfo = () =>
  ask<{ username: string; secret: string }>(
    {},
    '/api/member/create_goolge_code_info',
    undefined,
    quietly(),
  );

export const saveGoogleCodeInfo = (
  params: { secret: string; code: string },
  headers?: PassageHeaders,
) => post('/api/member/save_goolge_code', params, quietly(headers));

// Devices and logs

/** What signed in, and from where. */
interface SignInPlace {
  os?: string;
  browser?: string;
  browser_version?: string;
  ip?: string;
  country?: string;
  city?: string;
  /** Browsers may have none. */
  device_id?: string;
  /** The terminal: "app" for this app. */
  type?: string;
}

/** A device on which the member has signed in. */
export interface LoginDevice extends SignInPlace {
  /** 1 while it is signed in. */
  login_status: Numeric;
  /** 1 for the device that asks. */
  current_device: Numeric;
  /** 1 for the primary device, 0 for the others. */
  is_default: Numeric;
  /** Unix seconds. */
  last_login_time: Numeric;
  /** Names its sign-in. */
  login_id: Id;
  /** Where it is sent, only 1 may become the primary device. */
  is_device?: Numeric | null;
}

export interface LoginLogEntry extends SignInPlace {
  uuid?: Id;
  /** "1" when it succeeded. */
  login_status: string;
  /** Unix seconds. */
  create_time: Numeric;
  remarks?: string;
}

export interface OperationLogEntry extends Pick<
  SignInPlace,
  'os' | 'ip' | 'country' | 'city' | 'device_id'
> {
  /** The operation in the member's language. */
  type_text?: string;
  /** "1" when it succeeded. */
  status: string;
  /** Unix seconds. */
  updated_at: Numeric;
  terminal?: string;
  remarks?: string;
}

export const getMyDeviceList = (params: PageQuery) =>
  ask<List<LoginDevice>>({ list: [{ is_device: null }] }, '/api/member/login_device', params);

export const removeMyDevice = (params: { device_uuid: string }) =>
  post('/api/member/remove_my_device', params);

export const exitOtherDevice = (params: { login_id: Id }) =>
  post('/api/member/logout_my_other_device', params);

export const setMainDevice = (params: { device_uuid: string }, headers?: PassageHeaders) =>
  post('/api/member/set_main_device', params, withHeaders(headers));

export const getOperationLog = (params: PageQuery) =>
  ask<List<OperationLogEntry>>({ list: [{ status: '' }] }, '/api/member/operation_log', params);

export const getLoginLog = (params: PageQuery) =>
  ask<List<LoginLogEntry>>({ list: [{ login_status: '' }] }, '/api/member/login_hisotry', params);

/** The kinds of movements that the fund records can be filtered by; either field names one. */
export const updateMoneyChangeSearchConfig = () =>
  ask<{ type: { label: string; ext_id?: string; value?: string }[] }>(
    { type: [{ ext_id: () => '', value: () => '' }] },
    '/api/pay/money_change_search_config',
    {},
  );
