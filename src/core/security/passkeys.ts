import {
  authenticateWithPasskey,
  isPasskeySupported,
  isSupportedOS,
  PASSKEY_KIND,
  registerPasskey,
  type PasskeyRequestOptions,
  type PasskeySignature,
} from '@/platform/passkeys';

import {
  addPassKeyParams,
  getLoginPassKeyParams,
  getPassKeyParams,
  loginByPassKey,
  sendRiskCode,
  submitRiskCode,
  type PolicyKey,
  type StepUpHeaders,
} from '../api/securityApi';
import { tellRefusal } from '../http/client';
import { failureMessage, isTold } from '../http/envelope';
import { i18n } from '../i18n';
import { Toast } from '../toast';

/** Failures that the user caused, or that the system has explained itself. */
const EXPLAINED = /cancel|application|authentication|未能完成操作/i;

function tell(failure: unknown): void {
  const message = failureMessage(failure);
  // Of these only a refusal of the server may be news to the user.
  if (!message || isTold(failure) || EXPLAINED.test(message)) return tellRefusal(failure);
  Toast.error(JSON.stringify(message));
}

/** Whether this device has passkeys. The user is told when it has not. */
export async function hasPasskeys(): Promise<boolean> {
  const isSupported = await isPasskeySupported();
  if (isSupported && isSupportedOS()) return true;
  Toast.error(
    i18n.t(isSupported ? 'common:passkey.osNotSupported' : 'common:passkey.deviceNotSupported'),
  );
  return false;
}

type OnRunning = (isRunning: boolean) => void;

/** Gives undefined when the device has no passkeys or the operation fails; the user knows why by then. */
async function attempt<T>(
  operation: () => Promise<T>,
  onRunning?: OnRunning,
): Promise<T | undefined> {
  if (!(await hasPasskeys())) return undefined;
  onRunning?.(true);
  try {
    return await operation();
  } catch (failure) {
    tell(failure);
    return undefined;
  } finally {
    onRunning?.(false);
  }
}

/** The kind of passkeys that may answer a verification on this device; "-1" is none. */
export const usablePasskeyKind = async (): Promise<string> =>
  (await isPasskeySupported()) && isSupportedOS() ? String(PASSKEY_KIND) : '-1';

const signed = ({ id, type = 'public-key', rawId = id, response }: PasskeySignature) => {
  const { clientDataJSON, authenticatorData, signature, userHandle } = response;
  return {
    id,
    type,
    rawId,
    response: { clientDataJSON, authenticatorData, signature, userHandle },
  };
};

/** Makes a passkey for the signed-in member. */
export const addPasskey = (passageKey?: string, onRunning?: OnRunning) =>
  attempt(async () => {
    const { data: options } = await getPassKeyParams();
    const { id, type = '', rawId, response } = await registerPasskey(options);
    const { clientDataJSON, attestationObject } = response;
    return addPassKeyParams(
      {
        id,
        type,
        rawId,
        response: { clientDataJSON, attestationObject },
        options_token: options.options_token ?? '',
      },
      passageKey ? { passageKey, identifierId: 'add_credential' } : undefined,
    );
  }, onRunning);

export const signInWithPasskey = (onRunning?: OnRunning) =>
  attempt(async () => {
    const options = await getLoginPassKeyParams();
    const signature = signed(await authenticateWithPasskey(options));
    return loginByPassKey({ ...signature, options_token: options.data.options_token ?? '' });
  }, onRunning);

/** Answers the passkey condition of a verification. */
export const verifyWithPasskey = (
  { security_code, passage_key }: PolicyKey,
  headers?: StepUpHeaders,
) =>
  attempt(async () => {
    const condition = {
      security_code,
      passage_key,
      verification_type: 'biometric_validate',
    } as const;
    const options = await sendRiskCode<PasskeyRequestOptions>(condition, headers);
    const { id, type, rawId, response } = signed(await authenticateWithPasskey(options));
    const { clientDataJSON } = response;
    const answer = { id, type, rawId, clientDataJSON, response };
    return submitRiskCode({ ...condition, verification_code: JSON.stringify(answer) }, headers);
  });
