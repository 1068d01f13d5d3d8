import {
  getRiskV2ParamsApi,
  getSecurityPolicy,
  sendRiskCode,
  submitRiskCode,
  type DeviceInfo,
  type SecurityPolicy,
  type VerificationType,
} from '@/core/api/securityApi';
import { hideLoading, showLoading } from '@/core/events';
import { tellRefusal } from '@/core/http/client';
import { i18n } from '@/core/i18n';
import { usablePasskeyKind, verifyWithPasskey } from '@/core/security/passkeys';
import {
  factorsOf,
  factorsOfLogin,
  inputKey,
  noticeFor,
  readPolicy,
  requiredInputs,
} from '@/core/security/policy';
import { Toast } from '@/core/toast';
import { PASSKEY_KIND } from '@/platform/passkeys';

import { store } from '../index';
import { setBanTime } from '../slice/AuthSlice';

import { hearDecision, pollDecision } from './mainDeviceDecision';
import { createTurns, OVERTAKEN, type InTurn } from './turns';
import { CLOSED, type VerificationOptions, type VerificationState } from './verificationState';

const WITHOUT_PASSKEY = '-1';
/** The server could not ask the main device, and says why. */
const CANNOT_ASK = 10000;

const headersOf = ({ identifierId, channel }: VerificationOptions) => ({ identifierId, channel });

const keyOf = ({ security_code, passage_key }: SecurityPolicy) => ({ security_code, passage_key });

/** Starts the server's side of a verification. `credential_type` names the passkeys that may answer. */
async function begin(
  run: VerificationOptions,
  credential_type: string,
  main_device_login?: '1',
): Promise<SecurityPolicy> {
  const params = { security_code: run.securityCode, credential_type, main_device_login };
  return (await getSecurityPolicy(params, headersOf(run))).data;
}

/**
 * Proves to the server that the member is behind a sensitive operation, and hands over the key for
 * it. It draws nothing; a sheet shows its state. Whatever the user does next, another verification
 * included, begins a new turn, which no late reply or approval can reach.
 */
export function createVerification() {
  let run: VerificationOptions | undefined;
  let state = CLOSED;
  const listeners = new Set<() => void>();
  const beginTurn = createTurns();
  let inTurn = beginTurn();

  function change(next: Partial<VerificationState>): void {
    state = { ...state, ...next };
    listeners.forEach((listener) => listener());
  }

  /** Takes a turn under the loading overlay, which lasts until there is something to see. */
  async function take(
    turn: (run: VerificationOptions, inTurn: InTurn) => Promise<void>,
    onFailure: (failure: { code?: unknown; message?: string }) => void = tellRefusal,
  ): Promise<void> {
    if (!run) return;
    inTurn = beginTurn();
    showLoading();
    try {
      await turn(run, inTurn);
    } catch (failure) {
      if (failure === OVERTAKEN) return;
      hideLoading();
      onFailure(failure as Error);
    }
  }

  function reveal(next: Partial<VerificationState>): void {
    hideLoading();
    change(next);
  }

  function end(): VerificationOptions | undefined {
    const ended = run;
    if (!ended) return undefined;
    run = undefined;
    inTurn = beginTurn();
    reveal(CLOSED);
    return ended;
  }

  function giveUp(failure: unknown): void {
    end();
    tellRefusal(failure);
  }

  function succeed(passageKey?: string): void {
    const ended = end();
    ended?.onSuccess?.(passageKey);
    ended?.onClose?.();
  }

  /** Shows the steps of the policy, or what the member lacks for them. */
  function askFor(policy: SecurityPolicy): void {
    if (!run || !state.factors) return;
    const { steps, obstacles } = readPolicy(policy.steps, state.factors);
    const kind = run.onFlow && noticeFor(obstacles);
    if (kind) {
      reveal({ notice: { kind, isNewDevice: policy.security_code === 'new_device_login' } });
    } else if (obstacles.length > 0) {
      reveal({ missing: [...new Set(obstacles.flatMap(({ unbound }) => unbound))] });
    } else if (steps.length > 0) {
      reveal({ view: 'codes', policy, steps, passed: [], missing: undefined });
    } else {
      succeed(policy.passage_key);
    }
  }

  /**
   * Has the server check one condition. False when it did not come to that, or the member has moved
   * on meanwhile; rejects when the server refuses.
   */
  async function check(
    step: number,
    type: VerificationType,
    answer: Promise<unknown>,
  ): Promise<boolean> {
    showLoading();
    let reply: unknown;
    try {
      reply = await inTurn(answer);
    } catch (failure) {
      if (failure === OVERTAKEN) return false;
      hideLoading();
      throw failure;
    }
    hideLoading();
    if (!reply) return false;

    const passed = [...state.passed, inputKey(step, type)];
    change({ passed });
    if (requiredInputs(state.steps).every((input) => passed.includes(input))) {
      succeed(state.policy?.passage_key);
    }
    return true;
  }

  return {
    getState: () => state,

    subscribe(listener: () => void): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },

    /** Starts a verification, in place of the one that runs. */
    show(options: VerificationOptions): void {
      run = options;
      change(CLOSED);
      void take(async ({ securityCode, loginData, onOpen }, inTurn) => {
        onOpen?.();
        let factors = loginData && factorsOfLogin(loginData);
        if (!factors) {
          const { data } = await inTurn(getRiskV2ParamsApi({ security_code: securityCode }));
          const banTime = Number(data.ban_time);
          store.dispatch(setBanTime(banTime > 0 ? banTime : null));
          if (!data.strategy || Array.isArray(data.strategy)) return succeed();
          factors = factorsOf(data);
        }
        change({ factors });
        if (factors.offers.passkey || factors.offers.mainDevice) return reveal({ view: 'choice' });

        askFor(await inTurn(begin(options, await usablePasskeyKind())));
        if (state.view === 'codes') onOpen?.();
      }, giveUp);
    },

    /** Gives up. */
    close: (): void => end()?.onClose?.(),

    /** Gives up without telling whoever started it. */
    abandon: (): void => void end(),

    dismissNotice: (): void => change({ notice: undefined }),

    /** Returns to what the member may choose from. */
    showChoice(): void {
      if (!run) return;
      inTurn = beginTurn();
      reveal({ view: 'choice' });
    },

    startPasskeyVerification: () =>
      take(async (run, inTurn) => {
        const policy = await inTurn(begin(run, String(PASSKEY_KIND)));
        const reply = await inTurn(verifyWithPasskey(keyOf(policy), headersOf(run)));
        if (reply) succeed(policy.passage_key);
        else hideLoading();
      }),

    startMainDeviceApproval: () =>
      take(
        async (run, inTurn) => {
          const policy = await inTurn(begin(run, WITHOUT_PASSKEY, '1'));
          const verification_type = policy.steps[0]?.conditions[0]?.type;
          const { data } = await inTurn(
            sendRiskCode<{ device_info?: DeviceInfo } | null>(
              { ...keyOf(policy), verification_type },
              headersOf(run),
            ),
          );
          reveal({ view: 'waiting', mainDevice: data?.device_info });
          const waitFor = run.loginData ? pollDecision : hearDecision;
          if (await waitFor(keyOf(policy), inTurn)) succeed(policy.passage_key);
          else change({ view: 'refused' });
        },
        (failure) => {
          if (failure.code === CANNOT_ASK && failure.message) Toast.error(failure.message);
          else tellRefusal(failure);
        },
      ),

    switchToOtherMethods: () =>
      take(async (run, inTurn) => {
        askFor(await inTurn(begin(run, WITHOUT_PASSKEY)));
        if (state.missing) run.onOpen?.();
      }),

    /** Picks one of the ways that a step leaves open. */
    choose(step: number, chosen: VerificationType): void {
      const steps = state.steps.map((old, index) => (index === step ? { ...old, chosen } : old));
      change({ steps });
    },

    /** False when the member has moved on meanwhile. Rejects when the server refuses. */
    async sendCode(verification_type: VerificationType): Promise<boolean> {
      if (!run || !state.policy) return false;
      const wanted = { ...keyOf(state.policy), verification_type };
      try {
        await inTurn(sendRiskCode(wanted, headersOf(run)));
      } catch (failure) {
        if (failure === OVERTAKEN) return false;
        throw failure;
      }
      Toast.success(i18n.t('securityCenter:securityVerification.sendSuccess'));
      return true;
    },

    /** As `check`, with a code. */
    async submitCode(
      step: number,
      verification_type: VerificationType,
      verification_code: string,
    ): Promise<boolean> {
      if (!run || !state.policy) return false;
      const answer = { ...keyOf(state.policy), verification_type, verification_code };
      return check(step, verification_type, submitRiskCode(answer, headersOf(run)));
    },

    /** As `check`, with a passkey. The user knows why when it fails. */
    async submitPasskey(step: number): Promise<void> {
      if (!run || !state.policy) return;
      const answer = verifyWithPasskey(keyOf(state.policy), headersOf(run));
      await check(step, 'biometric_validate', answer);
    },
  };
}

export type Verification = ReturnType<typeof createVerification>;
