import type { PassageHeaders, StepUpHeaders } from '@/core/api/securityApi';

/** What a protected request tells beside its key, by the code of the operation that was verified. */
const HEADERS = {
  new_update_pwd: { channel: '1', identifierId: 'new_update_pwd' },
  update_fund_pwd: { channel: '1', identifierId: 'update_fund_password' },
  update_email: { channel: '1', identifierId: 'update_email' },
  update_phone: { channel: '1', identifierId: 'update_phone' },
  set_main_device: { channel: '1', identifierId: 'set_main_device' },
  add_credential: { identifierId: 'add_credential' },
  bind_auth: {},
  withdraw: {},
  withdraw_address: {},
} as const satisfies Record<string, StepUpHeaders>;

/** An operation that the member has to verify first, as `SecurityVerification` and the server name it. */
export type ProtectedScene = keyof typeof HEADERS;

/** None without a key: the operation needed no verification. */
export const passageHeaders = (
  scene: ProtectedScene,
  passageKey: string | undefined,
): PassageHeaders | undefined => (passageKey ? { ...HEADERS[scene], passageKey } : undefined);
