import type { GoogleIdentity } from '@/platform/googleSignIn.types';

import { ask } from '../http/ask';
import { post } from '../http/client';
import type { AuthTokens } from '../types';

import type { Id } from './shapes';

export type Credentials = { password: string } & (
  | { type: 0; email: string }
  /** `phone` begins with "+" and the dial code, `d_code` is the dial code alone. */
  | { type: 1; phone: string; d_code: string }
);

/** The key comes from the verification that the server asked for when it refused the first time. */
export const login = (credentials: Credentials, passageKey?: string) =>
  ask<AuthTokens>(
    {},
    '/api/pub/login',
    { ...credentials, 'device-type': 'app' },
    { headers: { passageKey }, showToast: false },
  );

/** A Google identity that belongs to no member yet. */
interface UnboundIdentity {
  access_token?: '';
  email: string;
  bind_id: Id;
}

export const checkGoogleIdentity = (google_token: GoogleIdentity) =>
  ask<AuthTokens | UnboundIdentity>({}, '/api/third/google_check', { google_token });

export const isBound = (identity: AuthTokens | UnboundIdentity): identity is AuthTokens =>
  Boolean(identity.access_token);

/** The member who shall own the identity, and the identity. */
interface Binding {
  bind_id: Id;
  member_email: string;
}

export const sendBindCode = (params: Binding) => post('/api/third/sendBindCode', params);

export const bindMember = (params: Binding & { bind_code: string }) =>
  ask<AuthTokens>({}, '/api/third/bindMember', { ...params, device_type: 'app' });

/** Ends the login on the server's side. */
export const loginOut = () => post('/api/pub/loginOut', undefined, { endsLogin: true });
