import type { LoginRiskChallenge } from '@/core/api/securityApi';
import { checkGoogleIdentity, isBound, login, type Credentials } from '@/core/api/signInApi';
import { hideLoading, showLoading } from '@/core/events';
import { failureMessage, isTold, type ApiEnvelope } from '@/core/http/envelope';
import { inForm } from '@/core/http/replyForm';
import { i18n } from '@/core/i18n';
import { NavigationService } from '@/core/navigation/NavigationService';
import { isRecord } from '@/core/records';
import { signInWithPasskey } from '@/core/security/passkeys';
import { Toast } from '@/core/toast';
import type { AuthTokens } from '@/core/types';
import { startGuide } from '@/shared/guide/startGuide';
import {
  buildRememberedLoginAccount,
  upsertRememberedLoginAccount,
  type RememberedLoginAccount,
} from '@/shared/security/rememberedAccounts';
import { createTurns, OVERTAKEN, type InTurn } from '@/store/security/turns';

import { completeSignIn } from './completeSignIn';
import { chooseGoogleIdentity, forgetGoogleToken } from './googleIdentity';

const NEW_DEVICE = 10086;
const TEMPORARY_PASSWORD = 10096;

/** As typed. */
export type Account = Pick<RememberedLoginAccount, 'loginType' | 'accountValue' | 'countryCode'>;

interface PasswordLogin {
  account: Account;
  password: string;
  /** Whether the next sign-in on this device offers the account. */
  isRemembered: boolean;
}

/** What the server may want in between. Each gives null when the visitor gives up. */
export interface SignInPrompts {
  /** Gives the key that lets the sign-in through. */
  verifyDevice: (challenge: LoginRiskChallenge, account: Account) => Promise<string | null>;
  /** Gives the password that the member chose in place of an administrator's. */
  replacePassword: (resetToken: string) => Promise<string | null>;
}

/** The account as the server names it. */
export const fullNameOf = ({ loginType, accountValue, countryCode }: Account): string =>
  loginType === 'email' ? accountValue : `+${countryCode}${accountValue}`;

const credentialsOf = (account: Account, password: string): Credentials =>
  account.loginType === 'email'
    ? { type: 0, email: account.accountValue, password }
    : { type: 1, phone: fullNameOf(account), d_code: account.countryCode ?? '', password };

function tell(failure: unknown): void {
  if (isTold(failure)) return;
  Toast.error(failureMessage(failure) ?? i18n.t('login:toasts.loginFailed'));
}

/**
 * Signs a visitor in. Each attempt is a run of its own: a reply or an approval that comes late never
 * reaches a newer one.
 */
export function createSignInFlow() {
  const beginRun = createTurns();
  /** Whether the visitor waits for the run, and not the run for the visitor. */
  let isBusy = false;

  function work(): void {
    isBusy = true;
    showLoading();
  }

  function rest(): void {
    isBusy = false;
    hideLoading();
  }

  /** Runs an attempt under the loading overlay. What it gives lets the member in. */
  async function run(
    attempt: (inTurn: InTurn) => Promise<(() => Promise<unknown>) | undefined>,
  ): Promise<void> {
    // A second press can be quicker than the overlay.
    if (isBusy) return;
    const inTurn = beginRun();
    work();
    try {
      const enter = await attempt(inTurn);
      if (!enter) return rest();
      await enter();
      isBusy = false;
    } catch (failure) {
      if (failure === OVERTAKEN) return;
      tell(failure);
      rest();
    }
  }

  /** Leaves the screen to a prompt, which has an overlay of its own while it loads. */
  async function ask<Answer>(inTurn: InTurn, prompt: () => Promise<Answer | null>) {
    rest();
    const answer = await inTurn(prompt());
    if (answer !== null) work();
    return answer;
  }

  /** What the server wants twice is a refusal, so a repeat goes without the prompt it has used. */
  async function requestTokens(
    inTurn: InTurn,
    attempt: PasswordLogin & { passageKey?: string },
    { verifyDevice, replacePassword }: Partial<SignInPrompts>,
  ): Promise<AuthTokens | null> {
    const { account, password, passageKey } = attempt;
    try {
      return (await inTurn(login(credentialsOf(account, password), passageKey))).data;
    } catch (failure) {
      const { code, data } = failure as Partial<ApiEnvelope>;
      // Without what the next step needs it is a refusal like any other.
      if (!isRecord(data)) throw failure;
      if (code === NEW_DEVICE && verifyDevice) {
        const challenge = inForm(data, { credential: [] }) as LoginRiskChallenge;
        const passageKey = await ask(inTurn, () => verifyDevice(challenge, account));
        if (passageKey === null) return null;
        return requestTokens(inTurn, { ...attempt, passageKey }, { replacePassword });
      }
      const { reset_token } = data;
      if (code === TEMPORARY_PASSWORD && replacePassword && typeof reset_token === 'string') {
        const password = await ask(inTurn, () => replacePassword(reset_token));
        if (password === null) return null;
        return requestTokens(inTurn, { ...attempt, password }, { verifyDevice });
      }
      throw failure;
    }
  }

  return {
    withPassword: (entry: PasswordLogin, prompts: SignInPrompts) =>
      run(async (inTurn) => {
        const tokens = await requestTokens(inTurn, entry, prompts);
        if (!tokens) return undefined;
        const remember = async () => {
          if (!entry.isRemembered) return;
          await upsertRememberedLoginAccount(buildRememberedLoginAccount(entry.account));
        };
        const settle = () => Promise.allSettled([remember(), startGuide()]);
        return () => completeSignIn(tokens, { settle });
      }),

    withPasskey: () =>
      run(async (inTurn) => {
        const reply = await inTurn(signInWithPasskey());
        const greeting = i18n.t('login:toasts.passkeySuccess');
        return reply && (() => completeSignIn(reply.data, { greeting }));
      }),

    withGoogle: () =>
      run(async (inTurn) => {
        const identity = await inTurn(chooseGoogleIdentity());
        if (!identity) return undefined;
        const { data } = await inTurn(checkGoogleIdentity(identity));
        void forgetGoogleToken(identity).catch(() => {});
        if (isBound(data)) {
          const greeting = i18n.t('login:toasts.loginSuccess');
          return () => completeSignIn(data, { greeting });
        }
        const { email, bind_id } = data;
        NavigationService.navigate('thirdParty', { email, platform: 'google', bind_id });
        return undefined;
      }),

    /** Drops the attempt that runs. */
    abandon(): void {
      beginRun();
      if (isBusy) rest();
    },
  };
}

export type SignInFlow = ReturnType<typeof createSignInFlow>;
