import { PASSKEY_KIND } from '@/platform/passkeys';

import type {
  Flag,
  LoginRiskChallenge,
  PolicyStep,
  RiskParams,
  VerificationType,
} from '../api/securityApi';

/** What the member can prove an operation with. What is not bound is empty. */
export interface Factors {
  email: string;
  phone: string;
  hasAuthenticator: boolean;
  /** Whether the member holds a passkey of the kind that this device makes. */
  hasPasskey: boolean;
  /** What may answer in place of codes. */
  offers: { passkey: boolean; mainDevice: boolean };
}

/** Flags come as numbers, texts or booleans. */
export const is = (flag: Flag | undefined, value: 0 | 1): boolean =>
  flag === Boolean(value) || String(flag) === String(value);
const isSet = (flag: Flag | undefined) => Boolean(flag) && !is(flag, 0);

export function factorsOf({ strategy, ...params }: RiskParams): Factors {
  const kinds = params.credential ?? [];
  return {
    email: params.email ?? '',
    phone: (isSet(params.phone_verify) && params.phone) || '',
    hasAuthenticator: isSet(params.bind_google_secret),
    hasPasskey: kinds.some((kind) => Number(kind) === PASSKEY_KIND),
    offers: {
      passkey: is(strategy?.biometric, 1) && kinds.length > 0,
      mainDevice:
        is(strategy?.main_device_login, 1) &&
        is(params.has_default_device, 1) &&
        is(params.is_default_device, 0),
    },
  };
}

export const factorsOfLogin = ({
  email_text,
  phone_text,
  main_device_login,
  biometric,
  ...params
}: LoginRiskChallenge): Factors =>
  factorsOf({
    ...params,
    email: email_text,
    phone: phone_text,
    strategy: { main_device_login, biometric },
  });

function isBound(type: VerificationType, factors: Factors): boolean {
  const bound: Partial<Record<VerificationType, boolean>> = {
    email_validate: factors.email !== '',
    sms_validate: factors.phone !== '',
    app_validate: factors.hasAuthenticator,
    biometric_validate: factors.hasPasskey,
  };
  return bound[type] ?? false;
}

/** One step as the member sees it: they pass all of `types`, or the chosen one where they choose. */
export interface Step {
  types: VerificationType[];
  chosen?: VerificationType;
}

/** A step that the member cannot pass before binding something. */
interface Obstacle {
  isChoice: boolean;
  types: VerificationType[];
  unbound: VerificationType[];
}

/** Splits a policy into what the member can do and what stands in their way. */
export function readPolicy(policy: PolicyStep[], factors: Factors) {
  const steps: Step[] = [];
  const obstacles: Obstacle[] = [];
  for (const { operator, conditions } of policy) {
    const isChoice = operator === 'OR';
    const types = conditions.map(({ type }) => type);
    // What this app cannot ask for, the server still checks.
    if ((!isChoice && operator !== 'AND') || types.length === 0) continue;

    const bound = types.filter((type) => isBound(type, factors));
    const unbound = types.filter((type) => !bound.includes(type));
    if (isChoice ? bound.length === 0 : unbound.length > 0) {
      obstacles.push({ isChoice, types, unbound });
    } else {
      steps.push({ types: bound, chosen: isChoice && bound.length > 1 ? bound[0] : undefined });
    }
  }
  return { steps, obstacles };
}

/** Names one input of the steps. */
export const inputKey = (step: number, type: VerificationType) => `${step}:${type}`;

/** The inputs that the member has to pass. */
export const requiredInputs = (steps: readonly Step[]): string[] =>
  steps.flatMap(({ types, chosen }, index) =>
    (chosen ? [chosen] : types).map((type) => inputKey(index, type)),
  );

export type NoticeKind = 'double' | 'sms' | 'app' | 'any';

/** The notice that tells somebody who signs in what they should have bound, if one fits. */
export function noticeFor(obstacles: Obstacle[]): NoticeKind | undefined {
  const lacksBoth = ({ unbound }: Obstacle) =>
    unbound.includes('sms_validate') && unbound.includes('app_validate');
  const lacksOnly =
    (wanted: VerificationType) =>
    ({ types, unbound }: Obstacle) =>
      unbound.length > 0 && types.every((type) => type === wanted);

  if (obstacles.some((obstacle) => !obstacle.isChoice && lacksBoth(obstacle))) return 'double';
  if (obstacles.some(lacksOnly('sms_validate'))) return 'sms';
  if (obstacles.some(lacksOnly('app_validate'))) return 'app';
  if (obstacles.some((obstacle) => obstacle.isChoice && lacksBoth(obstacle))) return 'any';
  return undefined;
}
