import type { Numeric } from './trading/types';

/** The token grant of a login, a registration or a renewal. */
export interface AuthTokens {
  access_token: string;
  refresh_token: string;
  /** Sent by the server and kept; nothing tests it. */
  expire_at: Numeric;
  /** Unix seconds at which the access token expires. */
  expire_time: Numeric;
}

/** The signed-in member, with the server's field names. */
export interface UserInfo {
  id: number | string;
  nickname?: string;
  avatar?: string;
  email?: string;
  phone?: string;
  phone_text?: string;
  /** Dial code. */
  d_code?: string;
  /** 9 is a verified identity. */
  kyc_status?: number | string | boolean | null;
  status?: Numeric;
  /** The member's bio, as it is published. */
  remark?: string;
  /** 1 while a new bio waits for its review, 3 once it was refused. */
  individual_resume_audit_status?: number | string;
  individual_resume_refuse_reason?: string;
  /** The time as the server writes it. */
  create_time?: string;
  realname?: string;
  first_name?: string;
  last_name?: string;
  company_name?: string;
  /** Their country: a name, an English name or an ISO code. */
  country?: string;
  /** "1" has the identity reviewed automatically. */
  kyc_type?: number | string;
  /** The kinds of passkeys that they hold: 1 iOS, 2 Android. */
  credential?: (number | string)[] | null;
  bind_google_secret?: number | string | boolean;
  bind_withdraw_password?: number | string | boolean | null;
  month_update_email_cnt?: number | string;
  month_update_email_cnt_limit?: number | string;
  /** "agent" marks an introducing broker. */
  userType?: string;
  parent_id?: Numeric;
}

/** A version of the app that the server offers. */
export interface VersionInfo {
  ver?: string;
  /** The text "1" forces the update; the number 1 does not. */
  must_new?: string | number;
  content?: string;
  url?: string;
}

/** The public configuration of the app. */
export interface AppConfig {
  android?: VersionInfo;
  ios?: VersionInfo;
  google?: VersionInfo;
  /** "1" hides the manage-account entry of the security centre. */
  safetyCenterHideManageAccountButton?: string;
  memberCredentialDomain?: string;
  webClientId?: string;
  iosClientId?: string;
}

/** Whether each copy product is open: anything but false, 0, "" and null. */
export interface FollowSettings {
  follow_open?: unknown;
  qel_follow_open?: unknown;
  pamm_follow_open?: unknown;
  cross_follow_open?: unknown;
}

/** A country as the server lists it. */
export interface CountryData {
  id: number | string;
  name: string;
  code: string;
  flag?: string | null;
  /** Dial code without "+", here or in `tel`. */
  phone_code?: string;
  tel?: string;
  /** The text to show. */
  mark?: string;
  /** 1 marks the country that the server preselects. */
  checked?: Numeric;
}

/** A country as the dial-code inputs choose it. */
export interface Country {
  /** ISO 3166-1 code in upper case. */
  short: string;
  name: string;
  en: string;
  /** Dial code without "+". */
  tel: string;
  flag: string | null;
  code?: string;
  mark?: string;
}
